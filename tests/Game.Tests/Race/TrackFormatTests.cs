using System.Numerics;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Race;

public class TrackFormatTests
{
    const string Joint = """{ "kind": "level", "length": 5 }""";

    [Fact]
    public void Every_file_of_the_tracks_is_sound()
    {
        using var run = new TestRun(Workshop.StockMissions);
        var folder = Path.Combine(App.Setup.ContentFolder, ResourcesManager.TRACK_PREFIX);
        Assert.All(Directory.GetFiles(folder, "*.json", SearchOption.AllDirectories), file =>
            Assert.NotNull(ResourcesManager.Instance.LoadPlan(Path.GetRelativePath(folder, file)[..^".json".Length].Replace('\\', '/'))));
    }

    [Theory]
    [InlineData("""{ "kind": "loop" }""", 2, "loop")]
    [InlineData("""{ "length": 5 }""", 2, "discriminator")]
    [InlineData("""{ "kind": "level", "length": 5, "hieght": 1 }""", 2, "hieght")]
    [InlineData("""{ "kind": "hill", "length": 5 }""", 2, "height")]
    [InlineData("""{ "kind": "points", "points": [[2, 1], [1, 0]] }""", 2, "to the right")]
    [InlineData("""{ "kind": "gap", "length": 5, "depth": 2 }""", 2, "deep")]
    [InlineData("""{ "kind": "level", "length": 5, "things": [{ "kind": "sign", "warns": "cows" }] }""", 2, "warns")]
    [InlineData("""{ "kind": "level", "length": 5, "things": [{ "kind": "coins", "at": 6 }] }""", 2, "at 6 m of 5 m")]
    [InlineData("""{ "kind": "gap", "length": 5, "things": [{ "kind": "checkpoint", "at": 2 }] }""", 2, "level ground")]
    [InlineData("""{ "kind": "hill", "length": 9, "height": 3, "things": [{ "kind": "ceiling", "length": 9, "height": 3.5 }] }""", 2, "shuts")]
    [InlineData("""{ "kind": "level", "length": 5, "things": [{ "kind": "bridge", "slabs": "wood" }] }""", 2, "no room to fall")]
    [InlineData("""{ "kind": "gap", "length": 5, "things": [{ "kind": "iceWall", "at": 2 }] }""", 2, "ground to stand on")]
    [InlineData("""{ "kind": "level", "length": 5, "things": [{ "kind": "pumpkins", "rows": [2], "spacing": 0.5 }] }""", 2, "overlap")]
    [InlineData("""{ "kind": "slope", "length": 5, "rise": 1 }""", 3, "ends 1 m above")]
    public void A_mistake_names_its_file_and_its_stretch(string stretch, int number, string words)
    {
        using var run = new TestRun();
        var message = Assert.Throws<TrackMistake>(() => Chunk(stretch)).Message;
        Assert.StartsWith($"tracks/trial.json: stretch {number}: ", message);
        Assert.Contains(words, message);
    }

    [Theory]
    [InlineData(22)]
    [InlineData(60)]
    public void A_missions_stretches_must_fit_its_length(float length)
    {
        using var run = new TestRun();
        var mistake = Assert.Throws<TrackMistake>(() => TrackPlan.ForMission(FileOf(Joint), Planet.Load("ice"), length));
        Assert.Contains("ends at 19 m", mistake.Message);
    }

    [Fact]
    public void A_wheel_feels_neither_the_seams_of_chunks_nor_those_of_patches()
    {
        using var run = new TestRun(() => App.Drawing.SortingLayers.Set(DrawOrder.All));
        var plan = Chunk("""{ "kind": "level", "length": 5, "patch": "ice" }""");
        for (var i = 0; i < 4; i++) plan.Template.Instantiate().Position = new(i * (plan.Length - 0.1f), 0);
        var wheel = run.Create("Wheel");
        wheel.Position = new(1, TrackPlan.GroundLevel + 0.5f);
        var tyre = wheel.Add(new CircleCollider { Radius = 0.5f });
        var body = wheel.Add(new Body { NeverSleeps = true });
        run.Host.StepSeconds(1);
        var materials = new HashSet<string>();
        tyre.ContactStayed += contact => materials.Add(contact.Other.Material.Name);

        body.Velocity = new(10, 0);
        body.AngularVelocity = -Angle.ToDegrees(20);
        for (var frame = 0; frame < 330; frame++)
        {
            run.Host.Step();
            Assert.InRange(body.Velocity.Y, -0.02f, 0.02f);
        }
        Assert.InRange(wheel.Position.X, 53, 57);
        Assert.Equal(["grass", "ice"], materials.Order());
    }

    [Fact]
    public void Ceilings_and_islands_are_solid_where_they_were_written()
    {
        using var run = new TestRun(() => App.Drawing.SortingLayers.Set(DrawOrder.All));
        Chunk("""
            { "kind": "level", "length": 40, "things": [
              { "kind": "ceiling", "at": 0, "length": 10, "height": 3.5 }, { "kind": "island", "at": 20, "height": 5, "points": [[10, 0]] }] }
            """).Template.Instantiate();
        run.Host.Step();

        Assert.Equal(3.5f, FirstHit(new(10, 0), Vector2.UnitY), 0.01f);
        Assert.Equal(5, FirstHit(new(30, 20), -Vector2.UnitY), 0.01f);
        Assert.InRange(FirstHit(new(30, 0), Vector2.UnitY), 3.5f, 4);

        static float FirstHit(Vector2 from, Vector2 direction)
        {
            var hits = new List<RayHit>();
            App.Physics.RayCast(from, direction, hits, layers: LayerMask.Of(LayerPresets.TerrainGrass));
            return hits[0].Point.Y - TrackPlan.GroundLevel;
        }
    }

    [Fact]
    public void A_fall_into_a_gap_ends_the_run_downwards()
    {
        using var run = new TestRun(() => App.Drawing.SortingLayers.Set(DrawOrder.All));
        var plan = Chunk("""{ "kind": "level", "length": 20 }, { "kind": "gap", "length": 30 }""");
        plan.Template.Instantiate().Position = new(0, -TrackPlan.GroundLevel);
        var drive = run.Create("Drive").Add(new TestDrive(RoverDesigns.Load("first"), 100));
        App.Input.SetKey(Key.Right, true);
        Assert.True(run.Host.StepUntil(() => drive.End is not null));
        Assert.Equal(RaceEndReason.CriticalAltitudeDown, drive.End);
    }

    internal static TrackFile FileOf(string stretches) => TrackFile.Parse("trial", $$"""{ "idea": "A trial.", "stretches": [{{stretches}}] }""");

    static TrackPlan Chunk(string stretches) => TrackPlan.ForChunk(FileOf($"{Joint}, {stretches}, {Joint}"), Planet.Load("terra"));
}
