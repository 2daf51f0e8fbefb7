namespace Dunetrekka.Game;

/// <summary>
/// What a part does in a race. <see cref="RaceForm"/> adds it to every part of its <see cref="PartKind"/>. It is frozen until the
/// player first presses a race button.
/// </summary>
public abstract class RoverPartBaseSpecialPhysics : Component
{
    /// <summary>The part: its description, bodies, pictures and joints.</summary>
    public RoverPhysicsElement Part => field ??= Get<RoverPhysicsElement>()!;

    /// <summary>True until the first press of a race button.</summary>
    protected bool IsPartPhysicsDisabled { get; private set; }

    /// <summary>Called once, when the rover is complete but for its links.</summary>
    public virtual void Initialize() => SetupProperties();

    public virtual void DisablePartPhysicsUntilInput() => IsPartPhysicsDisabled = true;

    public virtual void EnablePartPhysicsOnInput() => IsPartPhysicsDisabled = false;

    /// <summary>Puts an effect on one of the part's points.</summary>
    protected T AddEffect<T>(string point, T effect, SceneObject? holder = null) where T : Component =>
        new SceneObject(point, holder ?? Part.Object) { Position = Part.Object.LocalToWorld(Part.Blueprint.Points[point]) }.Add(effect);

    /// <summary>Reads what the player's part can do, with what the rover's other parts add to it.</summary>
    protected virtual void SetupProperties() { }

    /// <summary>Called once, when the part breaks or is cut off.</summary>
    protected virtual void OnPartLost() { }

    protected override void OnCreated()
    {
        DisablePartPhysicsUntilInput();
        Part.WhenLost(_ => OnPartLost());
    }
}
