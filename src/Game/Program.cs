using Dunetrekka.Game;

return WindowHost.Run(new("Dunetrekka 2", () =>
{
    GameScenes.Open();
    if (args.Contains("--debug")) DebugConsole.Make(DebugOptions.Current);
}) { Icon = "ui/title/icon" });
