using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets a body be heavy elsewhere than its shapes suggest.</summary>
/// <param name="centerOfMassPosition">Measured from the body's middle.</param>
public sealed class CenterOfMassChanger(Vector2 centerOfMassPosition) : Component
{
    protected override void OnCreated() => Get<Body>()!.CenterOfMass = centerOfMassPosition;
}
