namespace Dunetrekka.Game;

/// <summary>Fires as long as the boost button is held. If it has a nozzle, that points the same way however the rover leans.</summary>
public sealed partial class RoverPartTurboSpecialPhysics : Turbine, IFixedUpdate
{
    const string Nozzle = "nozzle";

    ITurboAccelerateStrategy? strategy;
    SceneObject? nozzle;
    float direction;
    Flame flame = null!;

    public override void Initialize()
    {
        base.Initialize();
        Use(new Connected(this));
    }

    public void FixedUpdate() => strategy?.Accelerate(InputController.Instance.BoostForce.Value, App.Time.FixedStep);

    public override void BeforeDraw()
    {
        base.BeforeDraw();
        if (strategy is Connected) nozzle?.Rotation = direction;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        nozzle = Part.Figure.Pictures.GetValueOrDefault(Nozzle)?.Object.Parent;
        direction = Part.Object.Rotation;
        flame = AddFlame("flame", nozzle);
        var smoke = AddEffect("flame", new ParticleSystem(ParticleEffects.TurbineSmoke()), nozzle);
        smoke.Play();
        Part.PartWasDisabled += _ => Use(IsPartPhysicsDisabled ? null : new Disconnected(this));
        Part.PartWasBroken += _ =>
        {
            smoke.Stop();
            Use(null);
        };
    }

    protected override void OnEnabled()
    {
        if (Get<RoverPartDirtFX>() is { } dirt) Get<SpriteChangeEvt>()?.OnSpriteImageChanged += dirt.UpdateSpriteUV;
    }

    protected override void OnDisabled()
    {
        if (Get<RoverPartDirtFX>() is { } dirt) Get<SpriteChangeEvt>()?.OnSpriteImageChanged -= dirt.UpdateSpriteUV;
    }

    protected override void OnDestroyed() => Use(null);

    void Use(ITurboAccelerateStrategy? next)
    {
        strategy?.Dispose();
        strategy = next;
    }
}
