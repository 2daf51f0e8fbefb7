using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Floats over the ground and carries what it can. It needs neither pedals nor energy, nor the rover.</summary>
public sealed class RoverPartGravitySpecialPhysics : RoverPartBaseSpecialPhysics, IFixedUpdate, IBeforeDraw
{
    const float Height = PhysicPresets.SPEED_PACK_GRAVITY_HEIGHT;

    /// <summary>The share of its weight that a board loses while it rises above its height.</summary>
    const float GravityCompensationValue = 1;

    /// <summary>Shares of the missing and of the present lift by which it changes in a step.</summary>
    const float LerpPositive = 0.3f, LerpNegative = 0.5f;

    /// <summary>Metres a second. A board that misses its speed by less changes its lift more gently, or it would bob for ever.</summary>
    const float GentleBelow = 0.8f;

    /// <summary>Metres down to which its light follows the ground, from a point that no landing presses into it.</summary>
    const float LongestGlow = 1.5f;

    static readonly uint ground = TouchingLayers.Ground | LayerMask.Of(LayerPresets.Default);

    readonly List<RayHit> results = [];
    SpriteRenderer glow = null!;
    ParticleSystem ripples = null!;
    float maxForce, usage, lastSpeed;

    Vector2 Probe => Object.LocalToWorld(Part.Blueprint.Points["probe"]);

    /// <summary>Lets the board weigh nothing in this step.</summary>
    public void CompensateGravitation(bool isFullCompensation) =>
        Part.PartRigidbody2D.AddForce(-App.Physics.Gravity * Part.Mass * (isFullCompensation ? 1 : GravityCompensationValue));

    /// <summary>The share of its lift to use next. Looks two steps ahead: more if it would climb too slowly, less if too fast.</summary>
    public float GetForceUsage(Vector2 targetPosition, float currentUsage)
    {
        var speed = Part.PartRigidbody2D.Velocity.Y;
        var change = speed - lastSpeed;
        var lack = Part.Blueprint.Curves["climbSpeed"].At((targetPosition.Y - Probe.Y) / Height) - (speed + 2 * change);
        var share = MathF.Min(MathF.Abs(lack) / GentleBelow, 1);
        return lack > 0 ? float.Lerp(currentUsage, 1, LerpPositive * share) : float.Lerp(currentUsage, 0, LerpNegative * share);
    }

    public void FixedUpdate()
    {
        var body = Part.PartRigidbody2D;
        var probe = Probe;
        App.Physics.RayCast(probe, -Part.Object.Up, results, layers: ground);
        if (results is [{ Distance: <= Height } below, ..])
        {
            CompensateGravitation(isFullCompensation: true);
            var away = below.Distance > 0 ? (probe - below.Point) / below.Distance : default;
            usage = GetForceUsage(below.Point + away * Height, usage);
        }
        else
        {
            if (results.Count > 0) CompensateGravitation(isFullCompensation: body.Velocity.Y < 0);
            usage = 0;
        }
        var lift = maxForce * usage;
        // Behind the finish it brakes with all its lift, and for good, or a rover that came to rest on a slope would slide back.
        var isBraking = RoverBlackBox.Instance is { HasFinished: true };
        body.AddForce(new(isBraking ? -lift * Math.Clamp(body.Velocity.X, -1, 1) : 0, lift));
        lastSpeed = body.Velocity.Y;
    }

    public void BeforeDraw()
    {
        const float PulseTime = 1.2f;
        glow.Color = Color.White.WithAlpha(0.75f + 0.25f * (float)Math.Sin(App.Time.Now / PulseTime * Math.Tau));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        glow = Part.Figure.Pictures["glow"];
        var caster = AddEffect("glow", new TransformGroundCaster(ground, LongestGlow, smoothFactor: 30));
        glow.Object.Parent!.Add(new SpriteScaler(caster.TargetPoint, Height));
        ripples = AddEffect("probe", new ParticleSystem(ParticleEffects.Ripples(Part.Blueprint.Cells.Width)));
        ripples.Play();
        Part.PartWasBroken += _ =>
        {
            ripples.Stop();
            caster.Enabled = glow.Enabled = false;
        };
    }

    protected override void SetupProperties() =>
        maxForce = Part.GetProperty(RoverPartProperties.Power) * PhysicPresets.SPEED_PACK_PLATFORM_FORCE;
}
