namespace Dunetrekka.Game;

/// <summary>A short stretch of real time in which input is ignored, as the second half of a double click is by what the first has opened.</summary>
public sealed class DeafMoment(double seconds = DeafMoment.DoubleClickSeconds)
{
    const double DoubleClickSeconds = 0.4;

    double endsAt;

    public bool IsOver => App.Time.RealNow >= endsAt;

    public void Begin() => endsAt = App.Time.RealNow + seconds;
}
