using System.Numerics;

namespace Dunetrekka.RaceRunner;

/// <summary>Drives a rover without a screen, far quicker than real time, and writes down how it goes.</summary>
public sealed class TestRace
{
    static readonly (RaceInput Input, Key Key)[] keys =
        [(RaceInput.Gas, Key.Right), (RaceInput.Brake, Key.Left), (RaceInput.Boost, Key.Space), (RaceInput.Nitro, TestDrive.NitroKey)];

    readonly HeadlessHost host;
    readonly TestDrive drive;
    readonly List<string> news = [];
    readonly RoverPhysicsElement[] parts;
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
        parts = [.. RoverBuilder.Instance.RoverPhysicsModel];
        foreach (var part in parts)
        {
            part.Damaged += (_, amount) => news.Add($"{part.Object.Name} -{amount}");
            part.PartWasBroken += _ => news.Add($"{part.Object.Name} BROKEN");
            part.PartWasDisabled += _ => news.Add($"{part.Object.Name} LOST");
        }
        Look();
    }

    /// <param name="design">A file of content/designs.</param>
    /// <param name="ground">One of <see cref="TestGround.All"/>.</param>
    public TestRace(HeadlessHost host, string design, string ground) : this(host, RoverDesigns.Load(design), TestGround.Find(ground)) { }

    public RoverBlackBox Rover => drive.Rover;

    /// <summary>Why the race ended, once it has.</summary>
    public RaceEndReason? End => drive.End;

    /// <summary>Lets a row be written every so many seconds.</summary>
    public float RowEvery { get; init; } = 1;

    public List<RaceRow> Rows { get; } = [];

    /// <summary>All parts of the start.</summary>
    public IReadOnlyList<RoverPhysicsElement> Parts => parts;

    public RoverPhysicsElement Part(string name) => Parts.First(part => part.Object.Name == name);

    /// <summary>Holds buttons for some seconds, or until the race ends.</summary>
    public TestRace Hold(RaceInput input, float seconds)
    {
        Press(input);
        for (var end = time + seconds - HeadlessHost.FrameTime / 2; time < end && End is null;)
        {
            host.Step();
            time += HeadlessHost.FrameTime;
            if (time >= Rows[^1].Time + RowEvery - HeadlessHost.FrameTime / 2 || End is not null) Look();
        }
        return this;
    }

    internal static void Press(RaceInput input)
    {
        foreach (var (button, key) in keys) App.Input.SetKey(key, input.HasFlag(button));
    }

    void Look()
    {
        var (rover, driven) = (Rover, Parts.Count(part => part.ElementState == ElementStates.Enabled));
        Rows.Add(new(time, rover.BlackBoxRigidbody.Position, rover.RealSpeedGlobal.Value, Angle.Between(0, rover.Tilt.Value),
            rover.RealEnergy.Value, rover.RealAccelerate.Value, rover.RealRPM.Value, driven, string.Join(", ", news)));
        news.Clear();
    }
}
