using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>The world's rigid bodies, how they step and how they are shown.</summary>
public sealed partial class Physics
{
    const int FewJoints = 32, ManyJoints = 100, MostSlices = 4;

    /// <summary>How often a whole step puts right the positions of bodies that overlap or are joined.</summary>
    const int PositionIterations = 8;

    static readonly Vector2 EarthGravity = new(0, -9.81f);

    readonly List<Body> bodies = [];
    readonly List<Collider> colliders = [];
    readonly List<Joint> joints = [];
    readonly List<Joint> broken = [];
    readonly Contacts contacts;
    Aether.SolverIterations iterations = new()
    {
        VelocityIterations = 20,
        TOIVelocityIterations = 8,
        TOIPositionIterations = 20,
    };

    internal Physics()
    {
        contacts = new(World);
        World.ContactManager.ContactFilter = (a, b) => MayTouch((Collider)a.Tag, (Collider)b.Tag);
        World.Add(Anchor);
    }

    /// <summary>Metres a second, each second.</summary>
    public Vector2 Gravity
    {
        get => World.Gravity.ToEngine();
        set
        {
            World.Gravity = value.ToAether();
            foreach (var body in bodies) body.Current.Awake = true;
        }
    }

    internal Aether.World World { get; } = new(EarthGravity.ToAether());

    /// <summary>What joints hold on to that connect a body to the world.</summary>
    internal Aether.Body Anchor { get; } = new();

    internal float StepsPerSecond { get; private set; } = 1 / Clock.DefaultFixedStep;

    /// <summary>Set when a body was placed by hand.</summary>
    internal bool HasPlacedBodies { get; set; }

    internal void Add(Body body) => bodies.Add(body);

    internal void Remove(Body body) => bodies.Remove(body);

    internal void Add(Collider collider) => colliders.Add(collider);

    internal void Remove(Collider collider) => colliders.Remove(collider);

    internal void Add(Joint joint) => joints.Add(joint);

    internal void Remove(Joint joint) => joints.Remove(joint);

    internal void Step(float seconds)
    {
        StepsPerSecond = 1 / seconds;
        FollowObjects();
        foreach (var joint in joints) joint.TakeHold();
        foreach (var body in bodies) body.BeforeStep(seconds);
        Solve(seconds);

        for (var i = bodies.Count - 1; i >= 0; i--)
            if (!bodies[i].AfterStep()) bodies[i].GiveUp();
        ShowLastStep();

        foreach (var joint in joints)
            if (joint.IsOverloaded) broken.Add(joint);
        contacts.Tell();
        foreach (var joint in broken)
            if (joint.IsRunning) joint.Break();
        broken.Clear();
    }

    /// <summary>
    /// Cuts the step into slices, which hold long chains of joints together far better than the same work spent on iterations.
    /// Listeners, forces and loads know nothing of them.
    /// </summary>
    void Solve(float seconds)
    {
        var slices = joints.Count switch { <= FewJoints => 1, <= ManyJoints => 2, _ => 3 };
        foreach (var body in bodies) slices = Math.Clamp(body.SlicesFor(seconds), slices, MostSlices);
        iterations.PositionIterations = (PositionIterations + slices - 1) / slices;
        for (var slice = 1; slice <= slices; slice++)
        {
            iterations.AutoClearForces = slice == slices;
            contacts.Slice = slice;
            World.Step(seconds / slices, ref iterations);
            if (slice < slices)
                foreach (var joint in joints) joint.KeepLoad();
        }
    }

    /// <summary>Moves the bodies' objects to where they are drawn: a share of the way between the last two steps.</summary>
    internal void ShowBetweenSteps(float share)
    {
        FollowObjects();
        foreach (var body in bodies) body.ShowBetweenSteps(share);
    }

    /// <summary>Moves them back to where the last step left them, which is what game code reads.</summary>
    internal void ShowLastStep()
    {
        foreach (var body in bodies) body.ShowLastStep();
    }

    /// <summary>Takes over what was changed by hand on the objects, and puts bodies whose objects are nested in order.</summary>
    void FollowObjects()
    {
        var depth = 0;
        var inOrder = true;
        foreach (var body in bodies)
        {
            body.TakePlacement();
            inOrder &= body.RefreshDepth() >= depth;
            depth = body.Depth;
        }
        if (!inOrder) bodies.Sort(static (a, b) => (a.Depth, a.Serial).CompareTo((b.Depth, b.Serial)));
        foreach (var collider in colliders) collider.Follow();
        FollowLayers();

        if (!HasPlacedBodies) return;
        foreach (var joint in joints) joint.ForgetTurns();
        HasPlacedBodies = false;
    }
}
