using System.Numerics;

namespace Dunetrekka.Engine.Tests;

public class ParticleSystemTests
{
    static ParticleSettings Plain => new() { Sprites = [new("dot", new(10))], Lifetime = 100, MaxCount = 10_000 };

    [Theory]
    [InlineData(0.3f, 1, 600, 3)]
    [InlineData(45, 1, 120, 90)]
    [InlineData(1000, 1, 60, 1000)]
    [InlineData(60, 0.37f, 100, 37)]
    [InlineData(60, 7.3f, 10, 73)]
    public void A_playing_system_keeps_its_rate_however_long_the_frames(float rate, float frameLength, int frames, int expected)
    {
        using var run = new TestRun();
        var particles = Add(run, Plain with { Rate = rate, SimulationSpeed = frameLength });
        particles.Play();
        run.Host.Step(frames);
        Assert.InRange(particles.Particles.Length, expected - 1, expected);
    }

    [Fact]
    public void Particles_of_one_frame_are_spread_along_the_way_of_their_emitter()
    {
        using var run = new TestRun();
        var particles = Add(run, Plain with { Rate = 600 });
        run.Host.Step();
        particles.Play();
        particles.Object.Position = new(10, 0);
        run.Host.Step();

        var places = particles.Particles.ToArray().Select(particle => particle.Position.X).ToArray();
        Assert.Equal(10, places.Length);
        for (var i = 0; i < places.Length; i++) Assert.Equal(i + 1, places[i], 0.01f);
    }

    [Fact]
    public void Stopped_systems_let_their_particles_end_and_cleared_ones_do_not()
    {
        using var run = new TestRun();
        var above = Add(run, Plain with { Bursts = [new(3), new(2, After: 0.5f)], Lifetime = 1 });
        var below = Add(run, Plain with { Rate = 60 });
        below.Object.SetParent(above.Object);

        above.Play();
        run.Host.StepSeconds(0.4);
        Assert.Equal(3, above.Particles.Length);
        run.Host.StepSeconds(0.4);
        Assert.Equal(5, above.Particles.Length);

        above.Stop();
        var last = below.Particles.Length;
        run.Host.StepSeconds(0.5);
        Assert.Equal((2, last), (above.Particles.Length, below.Particles.Length));
        above.StopAndClear();
        Assert.Equal((0, 0), (above.Particles.Length, below.Particles.Length));

        above.Play();
        run.Host.StepSeconds(0.1);
        Assert.Equal(3, above.Particles.Length);
    }

    [Fact]
    public void A_system_with_a_duration_stops_by_itself()
    {
        using var run = new TestRun();
        var particles = Add(run, Plain with { Rate = 100, Duration = 0.25f });
        particles.Play();
        run.Host.StepSeconds(1);
        Assert.False(particles.IsPlaying);
        Assert.Equal(25, particles.Particles.Length);
    }

    [Fact]
    public void No_more_particles_live_than_the_maximum_and_the_oldest_stay_first()
    {
        using var run = new TestRun();
        var particles = Add(run, Plain with { Rate = 100, MaxCount = 20, Lifetime = (0.1f, 0.4f) });
        particles.Play();
        for (var frame = 0; frame < 100; frame++)
        {
            run.Host.Step();
            Assert.InRange(particles.Particles.Length, 0, 20);
            var ages = particles.Particles.ToArray().Select(particle => particle.Age).ToArray();
            Assert.Equal(ages.OrderDescending(), ages);
        }
        particles.Emit(100);
        Assert.Equal(20, particles.Particles.Length);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(false, -0.2f)]
    [InlineData(true, 1)]
    public void Particles_take_their_share_of_the_emitters_speed_along(bool movesWithObject, float share)
    {
        using var run = new TestRun();
        var particles = Add(run, Plain with { InheritedVelocity = share, MovesWithObject = movesWithObject });
        for (var frame = 0; frame < 3; frame++)
        {
            particles.Object.Position += new Vector2(0.1f, 0);
            run.Host.Step();
        }
        particles.Emit(1);
        Assert.Equal(movesWithObject ? 0 : 6 * share, particles.Particles[0].Velocity.X, 0.01f);
    }

    [Fact]
    public void One_particle_can_be_placed_in_the_objects_space_with_a_lifetime()
    {
        using var run = new TestRun();
        var particles = Add(run, Plain with { Size = 0.5f, Speed = 1, Shape = EmitterShape.Cone(direction: 0, angle: 0) });
        particles.Object.Position = new(10, 5);
        particles.Object.LocalRotation = 90;
        particles.Object.LocalScale = new(2);
        particles.Emit(new(3, 0), lifetime: 0.5f);

        var particle = particles.Particles[0];
        Assert.True(Vector2.Distance(new(10, 11), particle.Position) < 0.001f);
        Assert.True(Vector2.Distance(new(0, 2), particle.Velocity) < 0.001f);
        Assert.Equal((0.5f, 1f), (particle.Lifetime, particle.StartSize));
        run.Host.StepSeconds(0.6);
        Assert.Equal(0, particles.Particles.Length);
    }

    [Fact]
    public void Particles_emitted_before_a_system_is_switched_on_stay_and_end_when_it_is_switched_off()
    {
        using var run = new TestRun();
        var particles = new SceneObject("Effect") { Active = false }.Add(new ParticleSystem(Plain));
        particles.Object.MoveTo(App.Scenes.Active);
        particles.Emit(3);
        particles.Object.Active = true;
        run.Host.Step();
        Assert.Equal(3, particles.Particles.Length);
        particles.Object.Active = false;
        Assert.Equal(0, particles.Particles.Length);
    }

    [Fact]
    public void Only_systems_in_real_time_run_on_while_the_game_is_paused()
    {
        using var run = new TestRun();
        var (game, real) = (Add(run, Plain with { Rate = 60 }), Add(run, Plain with { Rate = 60, InRealTime = true }));
        App.Time.Scale = 0;
        game.Play();
        real.Play();
        run.Host.StepSeconds(0.5);
        Assert.Equal((0, 30), (game.Particles.Length, real.Particles.Length));
    }

    [Fact]
    public void Every_run_shows_the_same_particles()
    {
        Assert.Equal(Run(), Run());

        static Vector2[] Run()
        {
            using var run = new TestRun();
            var particles = Add(run, Plain with { Rate = 50, Speed = (1, 9), Noise = 2, Shape = EmitterShape.Circle(2) });
            particles.Play();
            run.Host.StepSeconds(1);
            return particles.Particles.ToArray().Select(particle => particle.Position).ToArray();
        }
    }

    static ParticleSystem Add(TestRun run, ParticleSettings settings) => run.Create().Add(new ParticleSystem(settings));
}
