/*
 * Drives two muscles, on the platform and stick bodies, with a power that grows with the mass
 * linked to the platform. OnCreated adds the muscles and SetupProperties derives the base power;
 * OnStart combines them, so it has to come after both. Each broken link repeats the sum, and
 * losing the part switches both muscles off.
 */
namespace Dunetrekka.Game;

/// <summary>Keeps a deck level, and what stands on it. The more weight it carries, the harder it works.</summary>
public sealed class RoverPartGyroplatformSpecialPhysics : RoverPartBaseSpecialPhysics
{
    const float MassMultiplier = 20, StickShare = 0.6f;

    HingeJointMuscle platform = null!, stick = null!;
    float power;

    protected override void OnCreated()
    {
        base.OnCreated();
        platform = AddMuscle("platform");
        stick = AddMuscle("stick");
        // The broken link has left NearElements before this is raised, so the new sum excludes it.
        Part.OnJointBreak += _ => RecalculateConnectedMass();
    }

    protected override void SetupProperties() =>
        power = Part.GetProperty(RoverPartProperties.Power) * PhysicPresets.GYROPLATFORM_POWER_CONST;

    /// <summary>The links are there by now.</summary>
    protected override void OnStart() => RecalculateConnectedMass();

    protected override void OnPartLost()
    {
        platform.EnableMuscle(false);
        stick.EnableMuscle(false);
    }

    HingeJointMuscle AddMuscle(string body) => Part.Figure.Bodies[body].Add(
        new HingeJointMuscle(parent: null, speed: Part.Blueprint.Curves["muscle"]));

    void RecalculateConnectedMass()
    {
        // Two screws into one 5 kg body count once and add 20 * 5 = 100, not 200.
        var carried = Part.NearElements.Keys.Where(joint => joint.Object == platform.Object).Select(joint => joint.ConnectedBody!);
        var held = MassMultiplier * carried.Distinct().Sum(body => body.Mass);
        platform.SetPower(power + held);
        stick.SetPower(power * StickShare + held);
    }
}
