/*
 * Runs the game window with a callback that opens the scenes, then offers cheats.
 */
using System.Diagnostics;
using Dunetrekka.Game;

return WindowHost.Run(new("Dunetrekka 2", () =>
{
    GameScenes.Open();
    OfferCheats(args);
}) { Icon = "ui/title/icon" });

// Builds without DEBUG drop the call, so --debug does nothing there.
[Conditional("DEBUG")]
static void OfferCheats(string[] options)
{
    if (options.Contains("--debug")) DebugConsole.Make(DebugOptions.Current).Object.Add<PartToucher>();
}
