namespace Dunetrekka.Engine;

/// <summary>All tweens that play by themselves, advanced in the order in which they began to.</summary>
sealed class Tweens
{
    readonly List<Tween> playing = [];

    public int Count => playing.Count;

    public void Add(Tween tween)
    {
        tween.PlayingSince = App.Time.Frame;
        if (!tween.IsListed) playing.Add(tween);
        tween.IsListed = true;
    }

    public void Advance() => Advance(inPhysicsStep: false);

    public void AdvanceInPhysicsStep() => Advance(inPhysicsStep: true);

    void Advance(bool inPhysicsStep)
    {
        var count = playing.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = playing[i];
            if (!tween.IsPlaying || tween.PlayingSince == App.Time.Frame || tween.Pace == Pace.Physics != inPhysicsStep) continue;
            var seconds = tween.Pace switch
            {
                Pace.Real => App.Time.RealDelta,
                Pace.Physics => App.Time.FixedStep,
                _ => App.Time.Delta,
            };
            if (seconds > 0) tween.Advance(seconds);
        }
        playing.RemoveAll(Leaves);
    }

    static bool Leaves(Tween tween)
    {
        tween.IsListed = tween.IsPlaying;
        return !tween.IsListed;
    }
}
