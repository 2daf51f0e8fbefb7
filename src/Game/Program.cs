using Dunetrekka.Game.Playground;

return WindowHost.Run(new("Dunetrekka 2", Playground.Open));
