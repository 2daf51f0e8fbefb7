using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets a body be heavy elsewhere than its shapes suggest.</summary>
public sealed class CenterOfMassChanger(Vector2 centerOfMassPosition, bool setOnStart = true) : Component
{
    /// <summary>Measured from the body's middle.</summary>
    public Vector2 CenterOfMassPosition { get; set; } = centerOfMassPosition;

    public void UpdateCenterOfMass(Vector2 newCenterOfMass) => Get<Body>()!.CenterOfMass = newCenterOfMass;

    public void UpdateCOM() => UpdateCenterOfMass(CenterOfMassPosition);

    protected override void OnCreated()
    {
        if (setOnStart) UpdateCOM();
    }
}
