namespace Dunetrekka.Game;

/// <summary>A short stretch of real time in which a key or the wheel is ignored. Clicks need none: see <see cref="PointerEvent.IsStray"/>.</summary>
public sealed class DeafMoment(double seconds = DeafMoment.DoubleStrokeSeconds)
{
    const double DoubleStrokeSeconds = 0.4;

    double endsAt;

    public bool IsOver => App.Time.RealNow >= endsAt;

    public void Begin() => endsAt = App.Time.RealNow + seconds;
}
