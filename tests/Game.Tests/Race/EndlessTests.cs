using System.Numerics;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race;

public sealed class EndlessTests : IDisposable
{
    const string Mission = "l1_el", RecordKey = "EndlessCollectedLoot_l1_el";
    const int Week = 1704672000;

    /// <summary>50 m, with pickups 0 to 2 in a row and a crate.</summary>
    const string Chunk = """
        { "kind": "level", "length": 50, "things": [{ "kind": "coins", "at": 5, "count": 3 }, { "kind": "crate", "at": 20 }] }
        """;

    readonly TestRun run = new(TrackTests.Begin);

    static TrackController Track => TrackController.Instance;

    static IReadOnlyList<TrackObjectsController> Chunks => Track.Generator!.SpawnedChunks;

    public void Dispose() => run.Dispose();

    /// <summary>The first seed wraps around 32 bits. The orders were worked out apart from this program.</summary>
    [Theory]
    [InlineData(Week, "0c 0b 1b 0c 1a 1b 2c 1c 2a 3b 1c 1a 2a 1c 2a 2b 3c 2c 3a 3b 2c 2c 3a 2c 3a 3b 3a 3b 3c 3a 3b 3c")]
    [InlineData(512, "0a 0a 1b 0c 1b 1c 2a 1a 2a 3a 1b 1a 2b 1c 2b 2c 3a 2b 3b 3b 2c 2b 3b 2c 3c 3c 3a 3c 3c 3b 3a 3a")]
    public void A_seed_gives_the_same_ever_harder_chunks_in_every_run_whatever_the_speed(int seed, string order)
    {
        PutUp(seed);
        foreach (var stride in new[] { 10, 2000 })
        {
            Start();
            for (var x = 0; Chunks.Count < 32; x += stride)
            {
                var before = Chunks.Count;
                GoTo(x);
                Assert.InRange(Chunks.Count, before, before + 1);
            }
            Assert.Equal(order, string.Join(' ', Chunks.Select(chunk => chunk.Plan.File.Name)));
            Assert.Equal(Chunks, Track.TrackObjectsController!.Object.GetAllBelow<TrackObjectsController>(includeInactive: true).Skip(1));
            Assert.Equal(34 + 31 * 50 - 32 * 0.1f, Chunks[31].Object.Position.X, 0.01f);
            Assert.Equal(Enumerable.Range(0, 32 * 4), Chunks.SelectMany(chunk => chunk.Currency).Select(loot => loot.Index));

            var boxes = Track.TrackObjectsController.GeneratorBoxCurrencies;
            Assert.Equal(
                Enumerable.Range(0, 32).Select(crate => boxes[Math.Min(crate, boxes.Count - 1)].Currencies),
                Chunks.Select(chunk => ((FarmingBoxObst)chunk.Currency[3]).CurrenciesToGive));
        }
    }

    [Fact]
    public void The_ground_hides_the_far_country_only_where_it_has_been_laid()
    {
        PutUp(Week);
        Start();
        GoTo(100, frames: 5);
        var ground = Track.Generator!;
        var end = Chunks[^1].Object.Position.X + Chunks[^1].ChunkLength;
        var level = Chunks[0].Plan.Surface.HeightAt(0);
        Assert.Equal([level, level], [ground.SolidBetween(20, 40), ground.SolidBetween(end - 60, end - 1)]);
        var start = Track.TrackObjectsController!.Plan.Surface;
        var (first, last) = (start.Points[0].X, start.Points[^1].X);
        Assert.All(
            [ground.SolidBetween(end - 1, end + 1), ground.SolidBetween(first - 1, first + 1), start.SolidBetween(last - 1, last + 1)],
            height => Assert.True(height < -1000));
    }

    [Fact]
    public void What_was_collected_stays_gone_after_the_game_was_closed_until_the_week_changes()
    {
        PutUp(Week);
        Start();
        GoTo(100, frames: 5);
        Take(Chunks[0].Currency[1], Chunks[1].Currency[3]);
        Track.SetTrackMode(TrackMode.End);
        Assert.False(Chunks[1].Currency[0].IsRunning);
        Track.SetTrackMode(TrackMode.End);
        Assert.Equal($$"""{"Collected":[1,7],"Seed":{{Week}}}""", App.Preferences.GetText(RecordKey));

        run.Restart();
        PutUp(Week);
        Assert.Equal([1, 7], GoneInNextRun());
        Workshop.VisitEndless(Mission, Week + 7 * 86400);
        Assert.Empty(GoneInNextRun());
    }

    [Theory]
    [InlineData("""{"Collected":[1""")]
    [InlineData("""{"Collected":null,"Seed":1704672000}""")]
    [InlineData("")]
    public void An_unreadable_record_counts_as_none(string record)
    {
        App.Preferences.Set(RecordKey, record);
        PutUp(Week);
        Assert.Empty(GoneInNextRun());
    }

    [Fact]
    public void Chunks_far_behind_sleep_and_are_found_as_they_were_left()
    {
        PutUp(Week);
        Start();
        GoTo(30);
        var (taken, left) = (Chunks[0].Currency[0], Chunks[0].Currency[2].Object.Children[0]);
        Take(taken);
        GoTo(230, frames: 10);
        Assert.True(Chunks[0].IsRunning);
        GoTo(300, frames: 10);
        Assert.Equal([false, false, true], Chunks.Take(3).Select(chunk => chunk.IsRunning));

        GoTo(60);
        var height = left.Position.Y;
        run.Host.StepSeconds(1.2);
        Assert.All(Chunks, chunk => Assert.True(chunk.IsRunning));
        Assert.False(taken.IsActive);
        Assert.NotEqual(height, left.Position.Y);
    }

    [Fact]
    public void After_the_end_the_ground_goes_on_but_nothing_wakes_on_it()
    {
        PutUp(Week);
        Start();
        Track.SetTrackMode(TrackMode.End);
        GoTo(200, frames: 10);
        Assert.True(Chunks[^1].Object.Position.X > 200);
        Assert.DoesNotContain(Chunks.SelectMany(chunk => chunk.Objects!), thing => thing.Active);
    }

    [Fact]
    public void Hazards_and_outlines_stand_alike_on_every_chunk_and_go_on_after_a_sleep()
    {
        Workshop.VisitEndless(Mission, Week);
        Track.InitTrack(TrackOf("""
            { "kind": "level", "length": 20, "things": [
              { "kind": "iceWall", "at": 3 }, { "kind": "pumpkins", "at": 8 }, { "kind": "pushable", "what": "iceBlock", "at": 14 }] },
            { "kind": "gap", "length": 10, "things": [{ "kind": "bridge", "slabs": "wood" }] },
            { "kind": "level", "length": 20, "things": [{ "kind": "geyser", "at": 4 }, { "kind": "stones", "at": 14, "height": 6 }] }
            """).Template);
        Start();
        for (var x = 0; x <= 400; x += 20) GoTo(x, frames: 20);
        GoTo(150, frames: 120);
        GoTo(0);

        var (slept, far) = (PlacesOn(Chunks[0]), PlacesOn(Chunks[4]));
        Assert.NotEmpty(slept);
        Assert.All(slept.Zip(far), pair => Assert.InRange(Vector2.Distance(pair.First, pair.Second), 0, 0.05f));
        Assert.All(slept, place => Assert.InRange(place.X, 0, 50));
        Assert.True(run.Host.StepUntil(() => Chunks[0].Object.GetBelow<GeyserObst>()!.State == GeyserObst.GeyserStates.Active));

        static List<Vector2> PlacesOn(TrackObjectsController chunk) =>
        [
            .. chunk.Object.GetAllBelow<Collider>().Where(shape => !shape.IsTrigger).Select(shape => shape.Object.Position)
                .Concat(chunk.Object.GetAllBelow<LineRenderer>().Select(outline => outline.Points[0]))
                .Select(place => place - chunk.Object.Position),
        ];
    }

    [Theory]
    [InlineData(null, 50, "tracks/odd.json: it needs a difficulty from 0 to 3")]
    [InlineData(4, 50, "tracks/odd.json: it needs a difficulty from 0 to 3")]
    [InlineData(0, 81, "tracks/odd.json: it is 81 m long, not 40 to 80 m")]
    [InlineData(0, 50, "tracks/terra: no chunk has difficulty 1")]
    public void A_chunk_that_does_not_fit_is_named(int? difficulty, int length, string message) => Assert.Equal(message,
        Assert.Throws<TrackMistake>(() => new ChunkLibrary(
            Planet.Load("terra"), [FileOf("odd", difficulty, $$"""{ "kind": "level", "length": {{length}} }""")])).Message);

    static TrackFile FileOf(string name, int? difficulty, string stretches) =>
        TrackFile.Parse(name, $$"""{ "idea": "A trial.", "difficulty": {{difficulty?.ToString() ?? "null"}}, "stretches": [{{stretches}}] }""");

    static void PutUp(int seed)
    {
        Workshop.VisitEndless(Mission, seed);
        Track.InitTrack(TrackOf(Chunk).Template);
    }

    /// <summary>The start track is 34 m long, and each difficulty has three chunks, all of one shape.</summary>
    internal static TrackPlan TrackOf(string chunk)
    {
        var planet = Planet.Load("terra");
        var library = new ChunkLibrary(planet, from grade in Enumerable.Range(0, 4) from kind in "abc" select FileOf($"{grade}{kind}", grade, chunk));
        return TrackPlan.ForEndless(FileOf("start", null, """{ "kind": "level", "length": 20 }"""), planet, library);
    }

    static void Start()
    {
        Track.SetTrackMode(TrackMode.Start);
        Track.SetTrackMode(TrackMode.Racing);
    }

    /// <summary>Moves the garage, whose place counts as long as there is no rover.</summary>
    void GoTo(float x, int frames = 1)
    {
        RoverConstructor.Instance.SetConstructorWorldPos(new(x, 0));
        run.Host.Step(frames);
    }

    void Take(params LootObst[] pickups)
    {
        foreach (var state in new[] { IN_GAME_SCENE, WAITING_RUN, RUN_GAME, GAME_RUNING }) GameModeManager.Instance.SetGameState(state);
        foreach (var pickup in pickups) TrackTests.Touch(run, pickup.Object, LayerPresets.RoverPhysicParts);
    }

    IEnumerable<int> GoneInNextRun()
    {
        Start();
        GoTo(100, frames: 5);
        return Chunks.Take(2).SelectMany(chunk => chunk.Currency).Where(loot => !loot.IsRunning).Select(loot => loot.Index);
    }
}
