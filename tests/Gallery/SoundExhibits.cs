/*
 * Shows the wav files among the sounds as tiles in rows of four, and keeps an engine loop running
 * under a slider. PlayerOf settles, while the tiles are built, whether a click plays a sound once
 * or switches a loop. The engine gets no tile, since the slider controls it.
 */
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>Every sound behind a tile, and an engine to be revved.</summary>
static class SoundExhibits
{
    const string Engine = "engine", Boost = "boostactive", Skids = "tyresskid";

    public static void All()
    {
        const int Columns = 4;
        var column = Stand.MakeColumn(24);
        var names = App.Assets.List("sounds").Where(path => path.EndsWith(".wav")).Select(path => Path.GetFileNameWithoutExtension(path)).Where(name => name != Engine);
        foreach (var some in names.Chunk(Columns))
        {
            var row = column.AddRow("Row", 24);
            foreach (var name in some)
                row.AddRow(name, alignment: At.Center).OnTile().Sized(480, 100).OnClick(PlayerOf(name)).AddLabel("Name", name, Texts.Section);
        }

        var engine = new Voice(App.Audio.Sound(Engine)) { Loop = true };
        engine.Play();
        var throttle = column.AddImage("Throttle", Art.Kit("progress_frame"), SpriteFit.Sliced).Sized(480, 36).Object.Add<Slider>();
        throttle.Handle = throttle.AddImage("Handle", Art.Kit("round_small")).Rect;
        throttle.Object.Add<SliderGrip>();
        // A share of 0.2 gives volume 0.3 and pitch 0.64, and a share of 1 gives 0.7 and 2.
        throttle.ValueChanged += share => (engine.Volume, engine.Pitch) = (0.2f + share / 2, 0.3f + share * 1.7f);
        // Set after the handler is attached, so that the handler can hear this first value.
        throttle.Value = 0.2f;
    }

    /// <summary>Loops go on until the next click.</summary>
    static Action PlayerOf(string name)
    {
        if (name != Boost && !name.StartsWith(Skids)) return () => App.Audio.Play(name);
        // One voice per tile, created once and captured by the action, so a later click finds the
        // loop that an earlier one started.
        var loop = new Voice(App.Audio.Sound(name)) { Loop = true };
        return () =>
        {
            if (loop.IsPlaying) loop.Stop(0.2f);
            else loop.Play();
        };
    }
}
