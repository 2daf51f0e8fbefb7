return WindowHost.Run(new("Dunetrekka 2", static () => { }));
