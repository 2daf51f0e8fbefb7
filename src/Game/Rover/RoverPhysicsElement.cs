using R3;

namespace Dunetrekka.Game;

/// <summary>
/// A part of the rover that races: its health, its links to neighbours and what it is made of. Its object is that of the main
/// body and bears the name that the part has in the design.
/// </summary>
public sealed partial class RoverPhysicsElement(RoverPartDataItem part, Figure figure, IReadOnlyDictionary<string, Joint> joints)
    : Component, IPackage, IContactListener, ITriggerListener, IJointBreakListener
{
    readonly ReactiveProperty<int> health = new();
    readonly List<(Body Body, float Mass)> bodies = [];

    /// <summary>It broke, or was cut off. <see cref="WhenLost"/> hears of either.</summary>
    public event Action<RoverPhysicsElement>? PartWasBroken, PartWasDisabled;

    /// <summary>Raised on both parts after a link between them gave way.</summary>
    public event Action<RoverPhysicsElement>? OnJointBreak;

    /// <summary>Raised when the part is damaged, with the health that it cost.</summary>
    public event Action<RoverPhysicsElement, int>? Damaged;

    public event Action<RoverPhysicsElement>? PartWasAcidEnter, PartWasAcidExit;

    /// <summary>Raised when acid hurts the part, with the share of health that is left.</summary>
    public event Action<RoverPhysicsElement, float>? PartWasAcidHitted;

    public event Action<Contact>? CollisionEntered;

    public event Action<Collider>? TriggerEntered, TriggerExited;

    public RoverPartDataItem PartDataItem => part;

    /// <summary>How the part is made: points, curves, sizes.</summary>
    public PartBlueprint Blueprint { get; } = (PartBlueprint)figure.Blueprint;

    /// <summary>The part's objects: bodies and pictures by their names.</summary>
    public Figure Figure => figure;

    /// <summary>The joints within the part, by their names.</summary>
    public IReadOnlyDictionary<string, Joint> PartJoints => joints;

    /// <summary>The shape that stands for the part: the tyre of a wheel, else the main body's first.</summary>
    public Collider PartMainCollider => field ??= figure.Bodies.GetValueOrDefault("wheel", Object).Get<Collider>()!;

    /// <summary>All other shapes on the part's object and below it.</summary>
    public IEnumerable<Collider> PartAdditionalColliders => Object.GetAllBelow<Collider>().Where(shape => shape != PartMainCollider);

    public Body PartRigidbody2D => field ??= Get<Body>()!;

    public ElementStates ElementState { get; private set; }

    public ReadOnlyReactiveProperty<int> Health => health;

    public int MaxHealth { get; private set; }

    /// <summary>The share of health that is left, from 0 to 1.</summary>
    public float HPPercent => MaxHealth == 0 ? 0 : (float)health.CurrentValue / MaxHealth;

    /// <summary>How much the part adds to the strength of its links.</summary>
    public float Durability { get; private set; }

    /// <summary>Multiplies <see cref="Durability"/>.</summary>
    public float DurabilityBonus => Blueprint.DurabilityBonus;

    /// <summary>Multiplies the damage that the part does to obstacles.</summary>
    public float ObstacleDamage => Blueprint.ObstacleDamage;

    public bool UseSinkPhysics => Blueprint.UseSinkPhysics;

    /// <summary>Newtons with which a swamp lifts the part when it is fast.</summary>
    public float SinkFactorUp => Blueprint.SinkFactors.Up;

    /// <summary>Newtons with which a swamp lifts the part when it stands; below 0 the swamp pulls.</summary>
    public float SinkFactorDown => Blueprint.SinkFactors.Down;

    /// <summary>Newtons with which a swamp lifts the part at its speed now.</summary>
    public float CurrentSinkFactor { get; set; }

    /// <summary>Kilograms of all bodies. A mass that is set scales those of the description, which are meant for one of 5.</summary>
    public float Mass
    {
        get => bodies.Sum(body => body.Body.Mass);
        set
        {
            foreach (var (body, mass) in bodies) body.Mass = mass * (value / PhysicPresets.MASS_MODIFIER);
        }
    }

    public string GetElementID() => part.ID;

    /// <summary>Prepares the part for a race, once its rover is complete but for the links.</summary>
    public void Initialize()
    {
        foreach (var body in Object.GetAllBelow<Body>())
            if (body.Object.Layer != LayerPresets.Hero) bodies.Add((body, body.Mass));
        SetupProperties();
        foreach (var behaviour in Object.GetAllBelow<RoverPartBaseSpecialPhysics>(includeInactive: true)) behaviour.Initialize();
    }

    public void SetupProperties()
    {
        var healthValue = GetProperty(RoverPartProperties.Health);
        Durability = healthValue * PhysicPresets.DURABILITY_MODIFIER;
        MaxHealth = health.Value = (int)healthValue;
        Mass = GetProperty(RoverPartProperties.Mass);
    }

    public float GetProperty(RoverPartProperties property) => RoverPartsManager.Instance.GetCurrentPropertyValue(part.ID, property);

    /// <summary>Calls once, when the part breaks or is cut off.</summary>
    public void WhenLost(Action<RoverPhysicsElement> handler)
    {
        PartWasBroken += Lose;
        PartWasDisabled += Lose;

        void Lose(RoverPhysicsElement element)
        {
            PartWasBroken -= Lose;
            PartWasDisabled -= Lose;
            handler(element);
        }
    }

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

    void ITriggerListener.OnTriggerEntered(Collider other) => TriggerEntered?.Invoke(other);

    void ITriggerListener.OnTriggerExited(Collider other) => TriggerExited?.Invoke(other);
}

public enum ElementStates
{
    Enabled = 0,

    /// <summary>Cut off from the cockpit, but whole.</summary>
    Disabled = 1,

    Broken = 2,
}
