using Dunetrekka.Game;
using static Dunetrekka.Game.AudioClipsEnum;

namespace Dunetrekka.Gallery;

/// <summary>Every sound behind a tile, and an engine to be revved. Music and loops go on until the next click.</summary>
static class SoundExhibits
{
    const int Columns = 5;

    static AudioManager Audio => AudioManager.Instance;

    static IEnumerable<AudioClipsEnum> Pieces => MusicTrack.All.Select(track => track.ClipId);

    public static void Effects() => AddTiles(Stand.MakeColumn(8), Enum.GetValues<AudioClipsEnum>().Except([None, MusicConstructor, .. Pieces]));

    public static void MusicAndEngine()
    {
        var column = Stand.MakeColumn(24);
        AddTiles(column, Pieces);

        var engine = Audio.EngineAudioController;
        engine.TestBench = (0, 0);
        AddTile(column, "Start or stop the engine", () =>
        {
            if (engine.Status == EngineStatus.TurnOn) engine.StopEngine(smooth: true);
            else engine.StartEngine();
        });
        AddSlider(column, "Wheels", share => engine.TestBench = engine.TestBench.Value with { RPM = share });
        AddSlider(column, "Throttle", share => engine.TestBench = engine.TestBench.Value with { Throttle = share });
    }

    static void AddTiles(Stack column, IEnumerable<AudioClipsEnum> clips)
    {
        AbstractMBAudioClip loop = NullMBAudioClip.Null;
        var looping = None;
        foreach (var some in clips.Chunk(Columns))
        {
            var row = column.AddRow("Row", 8);
            foreach (var clip in some) AddTile(row, $"{clip}", () => Play(clip));
        }
        column.Object.Destroyed += () => loop.Stop(smooth: false);

        void Play(AudioClipsEnum clip)
        {
            if (!IsLoop(clip))
            {
                Audio.PlayAudioEffect(AudioClipTypes.Sfx, clip);
                return;
            }
            loop.Stop(smooth: true);
            looping = clip == looping ? None : clip;
            loop = Audio.PlayEffectWithManualStop(AudioClipTypes.Sfx, looping).SetLoop().Play();
        }
    }

    static bool IsLoop(AudioClipsEnum clip) => Pieces.Contains(clip)
        || clip is >= TyresSkidGround and <= TyresSkidAcid or >= FuelLowDefault and <= FuelLowAcid or BoostActive or RouletteWheelLoop;

    static void AddTile(Stack parent, string name, Action click) =>
        parent.AddRow(name, alignment: At.Center).OnTile().Sized(370, 62).OnClick(click)
            .AddLabel("Name", name, Texts.Section with { Size = 24 });

    static void AddSlider(Stack column, string name, Action<float> change)
    {
        column.AddLabel("Name", name, Texts.Section);
        var slider = column.AddRect(name).WithBackground(Art.Kit("progress_frame")).Sized(480, 36).Object.Add<Slider>();
        slider.Handle = slider.AddImage("Handle", Art.Kit("round_small")).Rect;
        slider.Object.Add<SliderGrip>();
        slider.ValueChanged += change;
    }
}
