using System.Numerics;
using Dunetrekka.Game.Tests.Race;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public sealed class ShadowItemTests : IDisposable
{
    readonly TestRun run = new(TrackTests.Begin);

    public void Dispose() => run.Dispose();

    [Fact]
    public void Every_kind_writes_its_frame_and_a_ghost_comes_to_the_same_pose()
    {
        (Func<SceneObject, RoverShadowBaseItem> Make, string Frame)[] kinds =
        [
            (_ => new(), ""),
            (part => new RoverShadowWheelWithHubItem([Child(part, 150), Child(part, -139.5f)], Child(part, 90)), "0w15000;1w22050;h9000;"),
            (part => new RoverShadowPropellerItem(Child(part, 0).Add<Blade>()), "p0;"),
            (part => new RoverShadowAirbagItem([Child(part, 10).Add(new SpriteRenderer { Size = new(1.5f, 0.8f) })]),
                "a0150a080;aP0-12aP0-340;aR01000;"),
        ];
        foreach (var (make, ending) in kinds)
        {
            var part = run.Create();
            part.LocalPosition = new(0.125f, -0.56f);
            part.LocalRotation = -0.4f;
            var frame = part.Add(make(part)).TakeFrame;
            Assert.Equal("x12;y-56;r359;s0;" + ending, frame);

            var ghost = run.Create();
            var item = ghost.Add(make(ghost));
            foreach (var child in ghost.Children)
            {
                child.LocalPosition = default;
                child.LocalRotation = 0;
            }
            ghost.GetBelow<Blade>()?.Turn = 77;
            ghost.GetBelow<SpriteRenderer>()?.Size = Vector2.One;
            item.MakeSequence(frame);
            item.Show(1, 1);
            Assert.Equal(frame, item.TakeFrame);
        }

        static SceneObject Child(SceneObject part, float turn) => new("Piece", part) { LocalPosition = new(-0.12f, -3.4f), LocalRotation = turn };
    }

    [Fact]
    public void Every_part_has_the_same_items_in_a_race_and_as_a_ghost()
    {
        foreach (var part in RoverPartsManager.Instance.GetAllItemsID().Select(id => RoverPartsManager.Instance.GetGameItemByID(id)))
        {
            var names = NamesOf(part.RoverPartPhysicsEl);
            Assert.Contains(part.ID, names);
            Assert.Equal(names.Distinct(), NamesOf(part.RoverPartShadowEl));
            Assert.Distinct(names);
        }

        static List<string> NamesOf(Template form) =>
            form.Model.GetAllBelow<RoverShadowBaseItem>(includeInactive: true).ConvertAll(item => item.ItemName);
    }

    [Fact]
    public void Only_the_steps_of_a_running_race_are_recorded_whatever_the_time_scale()
    {
        Workshop.Visit("l1_m1", level: 0);
        RoverShadowBaseItem[] items = [new() { IsCockpit = true }, new(), new RoverShadowToggleItem { IsBoosting = () => true }, new()];
        foreach (var (item, name) in items.Zip(["Seat", "Box", "Fire", "Gone"])) run.Create(name).Add(item);
        var recorder = run.Create().Add<RoverShadowRecorder>();
        Assert.Null(recorder.StopRecording());
        App.Time.Scale = 0.3f;
        recorder.InitRecording([.. items]);
        Steps(50);
        BeginRace();
        Steps(11);
        foreach (var item in items) item.Object.Layer = LayerPresets.BrokenRoverPhysicParts;
        items[3].Object.DestroyNow();
        RoverBuilder.Instance.StartPosition = new(3, -4);
        recorder.InitRecording([.. items[..3]]);
        Steps(19);

        var text = ZipBase64Utils.DecodeAndUnzipString(recorder.StopRecording()!.Pack());
        const string Whole = "x0;y0;r0;s0;", Broken = "x0;y0;r0;s1;";
        Assert.Equal(
            $$"""{"Rover":[],"FixedDeltaTime":200,"Location":"l1_m1","Seed":0,"Stream":"Seat={{Whole}}|{{Whole}}|#Box={{Whole}}|{{Broken}}|#"""
            + $$"""Fire={{Whole}}t1;|{{Broken}}t0;|#Gone={{Whole}}|#","PosX":0,"PosY":0,"PilotSkin":{},"Checkpoints":["""
            + """{"DelayRecordNum":1,"PosX":300,"PosY":-400}]}""", text);
        Assert.Null(recorder.StopRecording());

        void Steps(int count)
        {
            for (var i = 0; i < count; i++) recorder.FixedUpdate();
        }
    }

    [Fact]
    public void A_run_of_an_hour_keeps_its_first_minutes_in_a_replay_that_is_not_refused()
    {
        const int RecordsInMinute = 300;
        var items = Enumerable.Range(0, 20).Select(i => run.Create($"Box{i}").Add<RoverShadowBaseItem>()).ToList();
        var recorder = run.Create().Add<RoverShadowRecorder>();
        var random = new Random(1);
        recorder.InitRecording(items);
        BeginRace();
        for (var record = 0; record < 60 * RecordsInMinute; record++)
        {
            foreach (var item in items)
            {
                item.Object.Position = new(record * 2 + random.NextSingle(), random.NextSingle() * 5);
                item.Object.Rotation = random.Next(360);
            }
            for (var step = 0; step < ReplayController.REPLAY_STREM_FRAME; step++) recorder.FixedUpdate();
        }

        var stream = ReplayStream.Unpack(recorder.StopRecording()!.Pack()).Stream;
        Assert.InRange(stream.Count('|') / items.Count, 12 * RecordsInMinute, 20 * RecordsInMinute);
    }

    [Fact]
    public void A_ghost_glides_between_its_records_switches_at_them_and_rests_after_the_last()
    {
        var root = run.Create("Ghost");
        var box = new SceneObject("Box", root).Add<RoverShadowBaseItem>();
        var fire = new SceneObject("Fire", root).Add(new RoverShadowToggleItem { StateOn = new("On", root) { Active = false } });
        var player = root.Add<RoverShadowPlayer>();
        player.InitPlayer([box, fire], new()
        {
            FixedDeltaTime = 1000, Stream = "Box=x600;r350;s0;|x1200;r10;s1;|x0;s0;|#Fire=t1;|t1;|t1;|#", Checkpoints = [new(2, 5000, 100)],
        });
        run.Host.StepSeconds(1);
        Assert.Equal(0, box.Object.LocalPosition.X);

        player.StartPlayer();
        run.Host.Step(10);
        for (var frame = 0; frame < 40; frame++)
        {
            var before = box.Object.LocalPosition.X;
            run.Host.Step();
            Assert.Equal(0.1f, box.Object.LocalPosition.X - before, 0.002f);
        }
        Assert.False(fire.StateOn!.Active);
        run.Host.Step(41);
        Assert.Equal(0, Angle.Between(0, box.Object.Rotation), 1f);
        Assert.True(fire.StateOn.Active);

        player.PausePlayer();
        run.Host.StepSeconds(5);
        Assert.Equal((true, Vector2.Zero), (box.Object.Active, root.Position));
        player.StartPlayer();
        App.Time.Scale = 0.5f;
        run.Host.StepSeconds(0.8);
        Assert.True(box.Object.Active);
        run.Host.StepSeconds(0.4);
        Assert.Equal((false, new Vector2(50, 1)), (box.Object.Active, root.Position));
        run.Host.StepSeconds(3);
        Assert.Equal((false, false), (box.Object.Active, fire.StateOn.Active));
    }

    static void BeginRace()
    {
        foreach (var state in new[] { GameModeState.IN_GAME_SCENE, GameModeState.WAITING_RUN, GameModeState.RUN_GAME, GameModeState.GAME_RUNING })
            GameModeManager.Instance.SetGameState(state);
    }
}
