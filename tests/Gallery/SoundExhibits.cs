namespace Dunetrekka.Gallery;

/// <summary>Every sound behind a button, and an engine to be revved.</summary>
static class SoundExhibits
{
    public static void Sounds()
    {
        var canvas = App.Scenes.Active.Create("Canvas").Add<Canvas>();
        canvas.Object.Add<CanvasScaler>();
        canvas.AddColor("Ground", Color.Hex("#3B4870")).Stretch();
        var column = canvas.AddColumn("Sounds", 32).Pin(At.Center);

        foreach (var file in Directory.GetFiles(Path.Combine(App.Setup.ContentFolder, "sounds"), "*.wav").Order())
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (name != "engine") ControlExhibits.AddButton(column, name, "primary").Sized(480, 120).OnClick(() => App.Audio.Play(name));
        }

        var engine = new Voice(App.Audio.Sound("engine")) { Loop = true };
        engine.Play();
        var throttle = ControlExhibits.AddSlider(column);
        throttle.ValueChanged += share => (engine.Volume, engine.Pitch) = (0.2f + share / 2, 0.3f + share * 1.7f);
        throttle.Value = 0.2f;
    }
}
