using Dunetrekka.Game;

return WindowHost.Run(new("Dunetrekka 2", () =>
{
    GameScenes.Open();
    if (args.Contains("--debug")) DebugConsole.Make(DebugOptions.Current).Object.Add<PartToucher>();
}) { Icon = "ui/title/icon" });
