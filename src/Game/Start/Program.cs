using System.Diagnostics;
using Dunetrekka.Game;

if (StartOptions.Read(args) is not { } options)
{
    Console.Error.WriteLine(StartOptions.Usage);
    return 2;
}

return WindowHost.Run(new("Dunetrekka 2", () =>
{
    options.Store();
    GameScenes.Open();
    if (options.OffersCheats) OfferCheats();
})
{ Icon = "ui/title/icon", RunsOnce = true });

[Conditional("DEBUG")]
static void OfferCheats()
{
    var console = DebugConsole.Make(DebugOptions.Current).Object;
    console.Add<PartToucher>();
    console.Add<CoinRinger>();
}
