using System.Numerics;

namespace Dunetrekka.RaceRunner;

/// <summary>Drives a rover without a screen, far quicker than real time, and writes down how it goes.</summary>
public sealed class TestRace
{
    static readonly (RaceInput Input, Key Key)[] keys =
        [(RaceInput.Gas, Key.Right), (RaceInput.Brake, Key.Left), (RaceInput.Boost, Key.Space), (RaceInput.Nitro, TestDrive.NitroKey)];

    readonly HeadlessHost host;
    readonly TestDrive drive;
    readonly Logbook logbook;
    float time;

    public TestRace(HeadlessHost host, IReadOnlyList<RoverDataModelElement> design, TestGround ground)
    {
        this.host = host;
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        var track = App.Scenes.Active.Create("Ground");
        track.Layer = LayerPresets.TerrainGrass;
        App.Physics.Gravity = new(0, ground.Gravity);
        track.Add(new ChainCollider { Points = ground.Heights });
        foreach (var place in ground.Pools) FluidObject.Fill(track, new(ground.Heights), place, Fluid.Of(TrackController.Instance.Biome));
        drive = App.Scenes.Active.Create("Drive").Add(new TestDrive(design, ground.Finish, ground.Start));
        logbook = new();
    }

    /// <param name="design">A file of content/designs.</param>
    /// <param name="ground">One of <see cref="TestGround.All"/>.</param>
    public TestRace(HeadlessHost host, string design, string ground) : this(host, RoverDesigns.Load(design), TestGround.Find(ground)) { }

    public RoverBlackBox Rover => drive.Rover;

    /// <summary>Why the race ended, once it has.</summary>
    public RaceEndReason? End => drive.End;

    /// <summary>Lets a row be written every so many seconds.</summary>
    public float RowEvery { get; init; } = 1;

    public List<RaceRow> Rows => logbook.Rows;

    /// <summary>All parts of the start.</summary>
    public IReadOnlyList<RoverPhysicsElement> Parts => logbook.Parts;

    public RoverPhysicsElement Part(string name) => Parts.First(part => part.Object.Name == name);

    /// <summary>Holds buttons for some seconds, or until the race ends.</summary>
    public TestRace Hold(RaceInput input, float seconds)
    {
        Press(input);
        for (var end = time + seconds - HeadlessHost.FrameTime / 2; time < end && End is null;)
        {
            host.Step();
            time += HeadlessHost.FrameTime;
            if (logbook.IsDue(time, RowEvery) || End is not null) logbook.Write(time);
        }
        return this;
    }

    internal static void Press(RaceInput input)
    {
        foreach (var (button, key) in keys) App.Input.SetKey(key, input.HasFlag(button));
    }
}
