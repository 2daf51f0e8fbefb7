using System.Numerics;

namespace Dunetrekka.Game.Tests.UI;

public class AccrualTests
{
    static AccrualParticlesControllerUI Build()
    {
        var canvas = App.Scenes.Active.AddCanvas("Canvas");
        return canvas.AddAccrualParticles("Accrual", Art.Icon("coin"), canvas.AddRect("Goal").Pin(At.TopRight));
    }

    [Fact]
    public void Particles_come_evenly_in_pairs_and_end_their_lives_at_the_target()
    {
        using var run = new TestRun();
        var accrual = Build();
        var (main, underlay) = (accrual.ParticleSystemTarget, accrual.ParticleSystemUnderlay);
        var stops = 0;
        main.Get<ParticleSystemStoppedReceiver>()!.ParticleSystemStopped += () => stops++;
        accrual.CustomEmit(100, oneToOne: true);
        run.Host.Step(7);
        Assert.InRange(main.Particles.Length, 45, 55);
        run.Host.Step(7);
        Assert.Equal(100, main.Particles.Length);
        Assert.Equal(main.Particles[60].Position, underlay.Particles[60].Position);

        run.Host.StepSeconds(0.8);
        Assert.False(accrual.IsMoveOverride);
        Assert.True(run.Host.StepUntil(() => main.Particles.ToArray().All(particle => particle.Lifetime - particle.Age < 1.5 / 60)));
        Assert.InRange(Vector2.Distance(main.Particles[0].Position, accrual.LocalTargetPosition), 0, 50);
        Assert.Equal((main.Particles[0].Position, 0), (underlay.Particles[0].Position, stops));
        run.Host.StepSeconds(1);
        Assert.Equal(1, stops);
    }

    [Fact]
    public void A_new_emission_ends_the_one_before_unless_it_is_of_nothing()
    {
        using var run = new TestRun();
        var accrual = Build();
        accrual.CustomEmit(100, oneToOne: true);
        run.Host.Step(5);
        accrual.CustomEmit(100, oneToOne: false);
        run.Host.Step(5);
        accrual.CustomEmit(0, oneToOne: false);
        run.Host.StepSeconds(0.5);
        Assert.Equal(16, accrual.ParticleSystemTarget.Particles.Length);
    }
}
