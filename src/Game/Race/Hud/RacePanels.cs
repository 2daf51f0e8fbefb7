namespace Dunetrekka.Game;

/// <summary>The panels along the upper edge of the race's screen.</summary>
static class RacePanels
{
    public static CargoInfoUI AddCargoInfo(this Component parent, string name)
    {
        var panel = parent.AddRect(name).OnPanel().Sized(380, 96);
        panel.AddIcon("cargo", 70).Pin(At.Left, new(16, 0));
        var count = panel.AddLabel("Count", "", Texts.Count with { Align = At.Right }).Dock(Edge.Top, 40, new(100, 10, 24, 0));
        var health = panel.AddProgressBar("Health", BarColor.Lime, 1).Dock(Edge.Bottom, 32, new(100, 0, 22, 12));
        return panel.Object.Add(new CargoInfoUI(count, health));
    }

    /// <summary>The pin stands above the panel.</summary>
    public static ProgressViewUI AddRaceProgress(this Component parent, string name)
    {
        const float Height = 96, Headroom = 44;
        var root = parent.AddRect(name).Sized(720, Height + Headroom);
        var panel = root.AddRect("Panel").OnPanel().Dock(Edge.Bottom, Height);
        var texts = panel.AddRow("Texts", 12, stretches: true);
        var mileage = texts.AddLabel("Mileage", "", Texts.Count with { Align = At.Left }).Grow();
        texts.AddIcon("timer", 36);
        var time = texts.AddLabel("Time", "", Texts.Count with { Align = At.Left }).Sized(120);
        var way = panel.AddProgressBar("Way", BarColor.Teal).Dock(Edge.Top, 30, new(28, 14, 80, 0));
        way.AddIcon("flag", 56).Pin(At.Right, new(60, 10));
        var pin = way.AddMapPin("Here", Art.Icon("pilot"));
        pin.Rect.Set(new(0, 1), new(0, 1), new(0.5f, 0.2f), default, new(60, 78));
        return root.Object.Add(new ProgressViewUI(way, pin, texts, mileage, time));
    }
}
