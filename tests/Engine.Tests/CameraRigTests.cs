using System.Numerics;

namespace Dunetrekka.Engine.Tests;

public class CameraRigTests
{
    [Fact]
    public void The_picture_glides_to_another_view_in_real_time()
    {
        using var run = new TestRun();
        var (rig, camera) = CreateRig(run);
        App.Time.Scale = 0;
        rig.Show(new() { Target = Place(run, new(0, 0)), Size = 4 }, seconds: 1);
        run.Host.Step();
        Assert.False(rig.IsBlending);
        Assert.Equal((new Vector2(0, 0), 4f), (camera.Object.Position, camera.Size));

        rig.Show(new() { Target = Place(run, new(10, 0)), Size = 8 }, seconds: 0.5f);
        run.Host.Step();
        Assert.True(rig.IsBlending);
        Assert.Equal((new Vector2(0, 0), 4f), (camera.Object.Position, camera.Size));
        run.Host.StepSeconds(0.25);
        Assert.Equal((5f, 6f), (camera.Object.Position.X, camera.Size), Near);
        run.Host.StepSeconds(0.25);
        Assert.False(rig.IsBlending);
        Assert.Equal((10f, 8f), (camera.Object.Position.X, camera.Size), Near);
    }

    [Fact]
    public void A_glide_begun_during_another_one_starts_from_the_present_picture()
    {
        using var run = new TestRun();
        var (rig, camera) = CreateRig(run);
        rig.Show(new() { Target = Place(run, new(0, 0)) });
        run.Host.Step();
        rig.Show(new() { Target = Place(run, new(10, 0)) }, 0.5f);
        run.Host.StepSeconds(0.25);
        var before = camera.Object.Position.X;
        var step = 0.7f;
        rig.Show(new() { Target = Place(run, new(-10, 0)) }, 0.5f);
        for (var frame = 0; frame < 40; frame++)
        {
            run.Host.Step();
            Assert.InRange(camera.Object.Position.X, before - 2 * step, before + step);
            before = camera.Object.Position.X;
        }
        Assert.Equal(-10, before, 0.001f);
    }

    [Fact]
    public void A_followed_target_stands_where_the_framing_puts_it()
    {
        using var run = new TestRun();
        var (rig, camera) = CreateRig(run);
        var target = Place(run, new(3, 4));
        rig.Show(new() { Target = target, Framing = new(0.25f, 0.6f) });
        run.Host.Step();
        Assert.True(Vector2.Distance(new(0.25f, 0.6f), camera.WorldToViewport(target.Position)) < 0.001f);
    }

    [Fact]
    public void A_steady_body_does_not_tremble_in_the_picture()
    {
        using var run = new TestRun();
        App.Physics.Gravity = Vector2.Zero;
        var body = Place(run, default).Add(new Body { Velocity = new(20, 5) });
        var (rig, camera) = CreateRig(run);
        var eye = camera.Object.Add(new Eye(() => camera.WorldToScreen(body.Object.Position)));
        rig.Show(new() { Target = body.Object, Damping = new(0.5f, 0.8f) });

        run.Host.StepSeconds(3);
        eye.Seen.Clear();
        run.Host.StepSeconds(1);
        var shaking = Bounds.Of(eye.Seen.ToArray()).Size;
        Assert.True(shaking.Length() < 0.1f, $"It moves by {shaking} pixels.");
        Assert.True(eye.Seen[0].X > App.Screen.Size.X / 2 + 100);
    }

    [Fact]
    public void Uneven_frames_do_not_change_how_far_a_view_hangs_back()
    {
        using var run = new TestRun();
        var target = Place(run, default);
        var view = new CameraView { Target = target, Damping = new(0.5f) };
        view.Snap();
        var distances = new List<float>();
        for (var frame = 0; frame < 300; frame++)
        {
            var seconds = frame % 3 == 0 ? 0.021f : 0.0145f;
            target.Position += new Vector2(20 * seconds, 0);
            view.Follow(seconds);
            if (frame > 200) distances.Add(target.Position.X - view.Center(1).X);
        }
        Assert.Equal(distances.Min(), distances.Max(), 0.002f);
    }

    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(100, 0, 16, 0)]
    [InlineData(-100, -100, -16, -8)]
    [InlineData(100, 100, 16, 0)]
    [InlineData(11, 100, 11, 5)]
    public void The_picture_stays_inside_its_bounds(float x, float y, float expectedX, float expectedY)
    {
        // A box of 40 × 20 whose upper right corner is cut off.
        Vector2[] corners = [new(-20, -10), new(20, -10), new(20, 2), new(12, 10), new(-20, 10)];
        var reach = new Vector2(4, 2);
        var center = Confiner.Confine(new(x, y), reach, corners);
        var reversed = Confiner.Confine(new(x, y), reach, [.. corners.Reverse()]);
        Assert.Equal(center, reversed);
        Assert.True(Vector2.Distance(new(expectedX, expectedY), center) < 0.01f, $"{center}");
    }

    [Fact]
    public void A_picture_that_eases_into_its_bounds_slows_down_before_either_end_and_never_jerks()
    {
        const float Step = 0.5f, End = 20 - 4;
        Vector2[] corners = [new(-20, -10), new(20, -10), new(20, 10), new(-20, 10)];
        var places = Enumerable.Range(-100, 201)
            .Select(i => Confiner.Confine(new(i * Step, 0), new(4, 2), corners, ease: 5).X).ToArray();
        var steps = places.Zip(places.Skip(1), (from, to) => to - from).ToArray();
        Assert.Equal(-End, places[0], 0.01f);
        Assert.Equal(0, places[100]);
        Assert.Equal(End, places[^1], 0.01f);
        Assert.All(steps, step => Assert.InRange(step, 0, Step + 0.001f));
        Assert.All(steps.Zip(steps.Skip(1)), pair => Assert.Equal(pair.First, pair.Second, Step / 8));
    }

    [Fact]
    public void A_picture_larger_than_its_bounds_lies_in_their_middle()
    {
        Vector2[] corners = [new(0, 0), new(10, 0), new(10, 6), new(0, 6)];
        Assert.Equal(new(5, 4), Confiner.Confine(new(50, 8), new(8, 2), corners));
    }

    static (CameraRig, Camera) CreateRig(TestRun run)
    {
        var thing = run.Create("Camera");
        var camera = thing.Add<Camera>();
        return (thing.Add<CameraRig>(), camera);
    }

    static SceneObject Place(TestRun run, Vector2 position)
    {
        var thing = run.Create();
        thing.Position = position;
        return thing;
    }

    static bool Near((float X, float Size) a, (float X, float Size) b) => MathF.Abs(a.X - b.X) < 0.001f && MathF.Abs(a.Size - b.Size) < 0.001f;

    sealed class Eye(Func<Vector2> look) : Component, IBeforeDraw
    {
        public List<Vector2> Seen { get; } = [];

        public void BeforeDraw() => Seen.Add(look());
    }
}
