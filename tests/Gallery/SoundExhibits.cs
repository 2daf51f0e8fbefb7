using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>Every sound behind a tile, and an engine to be revved.</summary>
static class SoundExhibits
{
    const string Engine = "engine";

    public static void All()
    {
        var column = Stand.MakeColumn(32);
        foreach (var name in App.Assets.List("sounds").Select(path => Path.GetFileNameWithoutExtension(path)).Where(name => name != Engine))
        {
            var tile = column.AddRow(name, alignment: At.Center).OnTile().Sized(480, 120).OnClick(() => App.Audio.Play(name));
            tile.AddLabel("Name", name, Texts.Section);
        }

        var engine = new Voice(App.Audio.Sound(Engine)) { Loop = true };
        engine.Play();
        var throttle = column.AddProgressBar("Throttle", BarColor.Lime, 0.01f).Sized(480).Get<Slider>()!;
        throttle.Handle = throttle.AddImage("Handle", Art.Kit("round_small")).Rect;
        throttle.Object.Add<SliderGrip>();
        throttle.ValueChanged += share => (engine.Volume, engine.Pitch) = (0.2f + share / 2, 0.3f + share * 1.7f);
        throttle.Value = 0.2f;
    }
}
