using Dunetrekka.Gallery;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

// gallery                            opens a window in which everything can be looked at
// gallery --list                     prints the names of the exhibits
// gallery NAME                       opens one of them; sprite:parts/wheel_big shows a single picture
// gallery NAME --shot FILE           writes a picture of it and ends
// gallery NAME --film FOLDER         writes ten pictures a second of it into a folder until it can be seen well, and ends
// gallery … --film FOLDER --every 2  a time-lapse: one picture for so many seconds, as quickly as they can be made
// gallery … --after 8                takes the picture, or ends the film, after so many seconds
// gallery … --from 6                 begins the film after so many seconds
// gallery … --size 1920x1080         sets the window's size
// gallery … --language German        shows the game's texts in that language
if (args is ["--list"])
{
    foreach (var group in Exhibits.Groups)
        foreach (var exhibit in group.Exhibits) Console.WriteLine(exhibit.Name);
    return 0;
}

var name = args.FirstOrDefault() is { } word && !word.StartsWith("--") ? word : null;
var chosen = name is null ? null : Exhibits.Find(name);
if (name is not null && chosen is null)
{
    Console.Error.WriteLine($"There is no exhibit \"{name}\"; --list tells their names.");
    return 1;
}

var first = chosen ?? Exhibits.Groups[0].Exhibits[0];
if (After("--after") is { } seconds) first = first with { ShotAfter = float.Parse(seconds) };
var from = double.Parse(After("--from") ?? "0");
var every = TimeSpan.FromSeconds(double.Parse(After("--every") ?? "0.1"));
var setup = new GameSetup("Gallery", () =>
{
    var language = After("--language") ?? Languages.English;
    App.Preferences.Set(PrefsPresets.PrefLanguage, language);
    Browser.Open(first, isListOpen: chosen is null, language);
    if (!TextPresets.Language.Equals(language, StringComparison.OrdinalIgnoreCase)) App.Log.Error($"There are no texts in {language}.");
    if (After("--shot") is { } file)
        App.Time.Real.CreateTimer(_ => Shoot(file), null, TimeSpan.FromSeconds(first.ShotAfter), Timeout.InfiniteTimeSpan);
    if (After("--film") is { } folder)
        App.Time.Real.CreateTimer(_ => Film(folder), null, every, every);
})
{
    ContentFolder = SourceTree.Content,
    FramesPerPicture = args.Contains("--every") ? (int)Math.Round(every.TotalSeconds * Clock.FramesPerSecond) : null,
};
setup = setup with { DataFolder = Path.Combine(setup.DataFolder, "gallery") };
if (After("--size")?.Split('x') is [var width, var height]) setup = setup with { ScreenSize = new(int.Parse(width), int.Parse(height)) };
return WindowHost.Run(setup);

string? After(string option) => args.SkipWhile(arg => arg != option).ElementAtOrDefault(1);

static async void Shoot(string file)
{
    while (App.Assets.IsDrawing) await App.Work.NextFrame();
    App.Drawing.Capture(file);
    App.Quit();
}

void Film(string folder)
{
    if (App.Time.RealNow >= from) App.Drawing.Capture(Path.Combine(folder, $"{App.Time.RealNow:000.00}.png"));
    if (App.Time.RealNow >= first.ShotAfter) App.Quit();
}
