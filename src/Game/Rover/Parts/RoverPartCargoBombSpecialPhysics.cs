using R3;

namespace Dunetrekka.Game;

/// <summary>Has to be at the finish before its time is up. From then on it burns down, whatever happens.</summary>
public sealed class RoverPartCargoBombSpecialPhysics : RoverPartBaseSpecialPhysics
{
    const float FiercestFire = 4;

    readonly ReactiveProperty<TimeSpan> timer = new();
    SceneObject hand = null!, spark = null!;
    ParticleSystem fuse = null!;
    Routine? countdown;
    float boomAfter;

    /// <summary>Whole seconds that are left.</summary>
    public ReadOnlyReactiveProperty<TimeSpan> Timer => timer;

    /// <summary>Lights the fuse, once for good.</summary>
    public void StartTimer()
    {
        if (countdown is not null) return;
        SetFire(1);
        countdown = StartRoutine(CountDown());
    }

    /// <summary>Puts the fuse out, unless the bomb burns already.</summary>
    public void StopTimer()
    {
        if (countdown is not { IsRunning: true }) return;
        countdown.Stop();
        SetFire(0);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        hand = Part.Figure.Pictures["hand"].Object.Parent!;
        spark = Part.Figure.Pictures["spark"].Object;
        fuse = AddEffect("fuse", new ParticleSystem(ParticleEffects.Fuse()));
        fuse.Play();
        SetFire(0);
        Part.PartWasBroken += _ => SetFire(0);
    }

    protected override void SetupProperties()
    {
        boomAfter = ITrack.Current?.BombTimer ?? Part.GetProperty(RoverPartProperties.Timer);
        timer.Value = TimeSpan.FromSeconds(boomAfter);
    }

    protected override void OnPartLost() => StopTimer();

    IEnumerator<Wait> CountDown()
    {
        for (var left = boomAfter; left >= 0; left -= App.Time.Delta)
        {
            timer.Value = TimeSpan.FromSeconds(MathF.Floor(left));
            hand.LocalRotation = boomAfter > 0 ? 360 * left / boomAfter : 0;
            yield return Wait.NextFrame;
        }
        SetFire(FiercestFire);
        StartRoutine(BurnDown());
    }

    IEnumerator<Wait> BurnDown()
    {
        while (Part.ElementState != ElementStates.Broken)
        {
            yield return Wait.Seconds(PhysicPresets.KRIX_BOMB_DAMAGE_PERIOD);
            RoverBlackBox.Instance?.Notice(FailCause.Bomb);
            Part.BringDamageToPart(1);
        }
    }

    void SetFire(float strength)
    {
        fuse.Settings.RateMultiplier = strength;
        spark.Active = strength > 0;
    }
}
