using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Where a wheel is held. A worn one holds it off its middle, so that it wobbles.</summary>
/// <param name="joints">All that lead the wheel.</param>
/// <param name="shift">Hundredths of a metre over the share of health that was lost.</param>
public sealed class Hub(Joint[] joints, Curve shift)
{
    public void Wear(float lostHealth)
    {
        foreach (var joint in joints) joint.ConnectedAnchor = new Vector2(shift.At(lostHealth) / 100, joint.ConnectedAnchor.Y);
    }
}
