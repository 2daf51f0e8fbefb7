namespace Dunetrekka.Game;

/// <summary>Keeps a deck level, and what stands on it. The more weight it carries, the harder it works.</summary>
public sealed class RoverPartGyroplatformSpecialPhysics : RoverPartBaseSpecialPhysics
{
    const float MassMultiplier = 20, StickShare = 0.6f;

    HingeJointMuscle platform = null!, stick = null!;
    float totalConnectedMass;

    public float Power { get; set; }

    /// <summary>Weighs what is screwed to the deck.</summary>
    public void RecalculateConnectedMass()
    {
        var carried = Part.NearElements.Keys.Where(joint => joint.Object == platform.Object).Select(joint => joint.ConnectedBody!);
        totalConnectedMass = carried.Distinct().Sum(body => body.Mass);
        UpdatePlatformPower();
    }

    public void UpdatePlatformPower()
    {
        var held = MassMultiplier * totalConnectedMass;
        platform.SetPower(Power + held);
        stick.SetPower(Power * StickShare + held);
    }

    /// <summary>Lets deck and stick go limp for good.</summary>
    public void DisableGyroPlatform()
    {
        platform.EnableMuscle(false);
        stick.EnableMuscle(false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        platform = AddMuscle("platform");
        stick = AddMuscle("stick");
        Part.OnJointBreak += _ => RecalculateConnectedMass();
    }

    protected override void SetupProperties()
    {
        Power = Part.GetProperty(RoverPartProperties.Power) * PhysicPresets.GYROPLATFORM_POWER_CONST;
        platform.CalcucateAngle();
        stick.CalcucateAngle();
    }

    /// <summary>The links are there by now.</summary>
    protected override void OnStart() => RecalculateConnectedMass();

    protected override void OnPartLost() => DisableGyroPlatform();

    HingeJointMuscle AddMuscle(string body) => Part.Figure.Bodies[body].Add(
        new HingeJointMuscle(parent: null, speed: Part.Blueprint.Curves["muscle"]));
}
