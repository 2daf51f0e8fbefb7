using Dunetrekka.Game;

return WindowHost.Run(new("Dunetrekka 2", GameScenes.Open) { Icon = "ui/title/icon" });
