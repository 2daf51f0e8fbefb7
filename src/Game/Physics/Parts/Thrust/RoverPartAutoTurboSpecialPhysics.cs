using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Fires as long as a pedal is held: forwards for throttle, backwards for the brake.</summary>
public sealed class RoverPartAutoTurboSpecialPhysics : Turbine
{
    /// <summary>Of the one kick that a lost turbine gives itself, for each kilogram.</summary>
    const float SelfDestructStrength = 75_000;

    Flame flame = null!, frontFlame = null!;
    float lostDirection;

    protected override void OnCreated()
    {
        base.OnCreated();
        flame = AddEffect("flame", new Flame());
        frontFlame = AddEffect("front_flame", new Flame());
        frontFlame.Object.LocalRotation = 180;
    }

    protected override void Accelerate()
    {
        var direction = HasEnergy ? InputController.Instance.HorizontalForceTarget.Value : 0;
        SetFiring(direction != 0);
        if (direction == 0) return;
        Burn(direction);
        Spend(direction);
        Part.PartRigidbody2D.AddLocalForce(new(direction * Force(Strength), 0));
    }

    protected override void FlyAway(float time)
    {
        if (time == 0)
        {
            lostDirection = App.Random.Next(2) * 2 - 1;
            Part.PartRigidbody2D.AddLocalForce(new(Part.PartRigidbody2D.Mass * OwnForce(SelfDestructStrength), 0));
        }
        Burn(lostDirection);
    }

    void Burn(float direction) => (direction > 0 ? flame : frontFlame).Burn();
}
