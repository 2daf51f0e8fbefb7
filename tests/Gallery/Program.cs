using Dunetrekka.Gallery;

// gallery                     lists what there is to see
// gallery NAME                shows it in a window
// gallery NAME --shot FILE    writes a picture of it and ends
var exhibits = Exhibits.All;
if (args.Length == 0)
{
    foreach (var exhibit in exhibits) Console.WriteLine(exhibit.Name);
    return 0;
}

if (exhibits.FirstOrDefault(exhibit => exhibit.Name == args[0]) is not { } chosen)
{
    Console.Error.WriteLine($"There is no exhibit \"{args[0]}\".");
    return 1;
}

return WindowHost.Run(new($"Gallery: {chosen.Name}", () =>
{
    chosen.Build();
    if (args is [_, "--shot", var file])
        App.Time.Real.CreateTimer(_ => Shoot(file), null, TimeSpan.FromSeconds(chosen.ShotAfter), Timeout.InfiniteTimeSpan);
}));

static void Shoot(string file)
{
    App.Drawing.Capture(file);
    App.Quit();
}
