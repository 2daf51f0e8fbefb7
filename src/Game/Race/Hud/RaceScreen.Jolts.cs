using System.Numerics;
using R3;

namespace Dunetrekka.Game;

// The screen feels what the rover goes through.
partial class RaceScreen
{
    const int AnglesKept = 4, ShakeVibrato = 50;
    const float SmallestJolt = 4, ShakePerDegree = 4, ShakeSeconds = 0.5f, FlashSeconds = 0.18f;

    readonly Queue<float> headAngles = [];
    float? lastHeadAngle;
    Sequence? shapeSequence;
    CoreToolkitLerp? flashExplosionLerp;
    IDisposable? explosions;

    protected override void OnEnabled() => explosions = CameraManager.Instance.Explosions.Subscribe(_ => FlashExplosion());

    protected override void OnDisabled()
    {
        explosions?.Dispose();
        base.OnDisabled();
    }

    /// <summary>Lets the screen flash when a part blows off.</summary>
    public void FlashExplosion()
    {
        if (flashExplosionLerp is not null) return;
        explosionFlashOverlay.Object.Active = true;
        explosionFlashOverlay.Color = explosionFlashOverlay.Color.WithAlpha(1);
        flashExplosionLerp = new(1, 0, FlashSeconds);
        flashExplosionLerp.OnLerpUpdate += lerp => explosionFlashOverlay.Color = explosionFlashOverlay.Color.WithAlpha(lerp.Value);
        flashExplosionLerp.OnLerpEnd += _ => EndFlash();
    }

    void EndFlash()
    {
        flashExplosionLerp = null;
        explosionFlashOverlay.Object.Active = false;
    }

    void WatchPilot(float angle)
    {
        if (angle == lastHeadAngle) return;
        lastHeadAngle = angle;
        if (headAngles.Count == AnglesKept) headAngles.Dequeue();
        headAngles.Enqueue(angle);
        var jolt = headAngles.Peek() - angle;
        if (MathF.Abs(jolt) >= SmallestJolt && shapeSequence is null) Shake(ShakePerDegree * jolt);
    }

    void Shake(float strength)
    {
        shapeSequence = new Sequence().BoundTo(this).OnKill(() =>
        {
            shapeSequence = null;
            foreach (var (rect, _) in transformsToShape) rect.AnchoredPosition = Vector2.Zero;
        });
        foreach (var (rect, rise) in transformsToShape)
            shapeSequence.Insert(0, Tween.Shake(
                () => Vector2.Zero, at => rect.AnchoredPosition = Vector2.Clamp(at, new(FromTop), new(-FromTop, rise)),
                ShakeSeconds, new(strength), ShakeVibrato));
    }

    void Calm()
    {
        shapeSequence?.Kill();
        headAngles.Clear();
        lastHeadAngle = null;
        flashExplosionLerp?.Stop();
        EndFlash();
    }
}
