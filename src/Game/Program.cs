using Dunetrekka.Game;

return WindowHost.Run(new("Dunetrekka 2", static () =>
{
    _ = LocalServices.Instance;
    GameScenes.Open();
}) { Icon = "ui/title/icon" });
