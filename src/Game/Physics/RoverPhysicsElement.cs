using R3;

namespace Dunetrekka.Game;

/// <summary>
/// A part of the rover that races: its health, its links to neighbours and what it is made of. Its object is that of the main
/// body and bears the name that the part has in the design.
/// </summary>
public sealed partial class RoverPhysicsElement(RoverPartDataItem part, Figure figure, IReadOnlyDictionary<string, Joint> joints)
    : Component, IContactListener, ITriggerListener, IJointBreakListener
{
    readonly ReactiveProperty<int> health = new();
    readonly List<(Body Body, float Mass)> bodies = [];

    public event Action<RoverPhysicsElement>? PartWasBroken, PartWasDisabled;

    /// <summary>Raised on both parts after a link between them gave way.</summary>
    public event Action<RoverPhysicsElement>? OnJointBreak;

    /// <summary>With the health that it cost.</summary>
    public event Action<RoverPhysicsElement, int>? Damaged;

    public event Action<RoverPhysicsElement>? PartWasAcidEnter, PartWasAcidExit;

    /// <summary>With the share of health that is left.</summary>
    public event Action<RoverPhysicsElement, float>? PartWasAcidHitted;

    public event Action<Contact>? CollisionEntered;

    public event Action<Collider>? TriggerEntered, TriggerExited;

    public RoverPartDataItem PartDataItem => part;

    /// <summary>How the part is made: points, curves, sizes.</summary>
    public PartBlueprint Blueprint { get; } = (PartBlueprint)figure.Blueprint;

    /// <summary>The part's objects: bodies and pictures by their names.</summary>
    public Figure Figure => figure;

    /// <summary>The joints within the part, by their names.</summary>
    public IReadOnlyDictionary<string, Joint> Joints => joints;

    /// <summary>The links to neighbours: a joint for each screw that holds on to one.</summary>
    public Dictionary<Joint, RoverPhysicsElement> NearElements { get; } = [];

    public Body PartRigidbody2D => field ??= Get<Body>()!;

    public ElementStates ElementState { get; private set; }

    public ReadOnlyReactiveProperty<int> Health => health;

    public int MaxHealth { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float HPPercent => MaxHealth == 0 ? 0 : (float)health.CurrentValue / MaxHealth;

    /// <summary>How much the part adds to the strength of its links.</summary>
    public float Durability { get; private set; }

    /// <summary>Multiplies the damage that the part does to obstacles.</summary>
    public float ObstacleDamage => Blueprint.ObstacleDamage;

    /// <summary>Newtons with which a swamp lifts the part; below 0 it pulls.</summary>
    public float CurrentSinkFactor { get; set; }

    /// <summary>Kilograms of all bodies.</summary>
    public float Mass => bodies.Sum(body => body.Body.Mass);

    /// <summary>Prepares the part for a race, once its rover is complete but for the links.</summary>
    public void Initialize()
    {
        foreach (var body in Object.GetAllBelow<Body>())
            if (body.Object.Layer != LayerPresets.Hero) bodies.Add((body, body.Mass));
        SetupProperties();
        foreach (var behaviour in Object.GetAllBelow<RoverPartBaseSpecialPhysics>(includeInactive: true)) behaviour.Initialize();
    }

    public float GetProperty(RoverPartProperties property) => RoverPartsManager.Instance.GetCurrentPropertyValue(part.ID, property);

    /// <summary>Pays out health; returns how much the part could use.</summary>
    public int Heal(int value)
    {
        if (value <= 0)
        {
            App.Log.Error("RoverPhysicsElement.Heal: heal value is less or equal zero.");
            return 0;
        }
        var healed = Math.Min(MaxHealth - health.Value, value);
        health.Value += healed;
        return healed;
    }

    /// <summary>Sparks run over the part after some seconds.</summary>
    public void PlayChargingFX(float delay) => this.After(delay, () =>
    {
        var sparks = new SceneObject("Charge", Object).Add(new ParticleSystem(ParticleEffects.Charge(Blueprint.Cells)));
        sparks.Play();
        sparks.After(1, sparks.Object.Destroy);
    });

    void SetupProperties()
    {
        var healthValue = GetProperty(RoverPartProperties.Health);
        Durability = healthValue * PhysicPresets.DURABILITY_MODIFIER;
        MaxHealth = health.Value = (int)healthValue;
        var share = GetProperty(RoverPartProperties.Mass) / PhysicPresets.MASS_MODIFIER;
        foreach (var (body, mass) in bodies) body.Mass = mass * share;
    }

    void ITriggerListener.OnTriggerEntered(Collider other) => TriggerEntered?.Invoke(other);

    void ITriggerListener.OnTriggerExited(Collider other) => TriggerExited?.Invoke(other);
}
