namespace Dunetrekka.Game;

/// <summary>Fires as long as a pedal is held: forwards for throttle, backwards for the brake.</summary>
public sealed partial class RoverPartAutoTurboSpecialPhysics : Turbine, IFixedUpdate
{
    IAutoTurboStrategy? strategy;
    Flame flame = null!, frontFlame = null!;

    public override void Initialize()
    {
        base.Initialize();
        Use(new ConnectedStrategy(this));
    }

    public void FixedUpdate() => strategy?.Accelerate(InputController.Instance.HorizontalForceTarget.Value, App.Time.FixedStep);

    protected override void OnCreated()
    {
        base.OnCreated();
        flame = AddFlame("flame");
        frontFlame = AddFlame("front_flame");
        frontFlame.Object.LocalRotation = 180;
        Part.PartWasDisabled += _ => Use(IsPartPhysicsDisabled ? null : new DisconnectedStrategy(this));
        Part.PartWasBroken += _ => Use(null);
    }

    protected override void OnDestroyed() => Use(null);

    void Use(IAutoTurboStrategy? next)
    {
        strategy?.Dispose();
        strategy = next;
    }
}
