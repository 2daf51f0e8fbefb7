using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Floats over the ground and carries what it can. It needs neither pedals nor energy, nor the rover.</summary>
public sealed class RoverPartGravitySpecialPhysics : RoverPartBaseSpecialPhysics, IFixedUpdate, IBeforeDraw
{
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

    public void FixedUpdate()
    {
        var (body, probe) = (Part.PartRigidbody2D, Part.Object.LocalToWorld(Part.Blueprint.Points["probe"]));
        App.Physics.RayCast(probe, -Part.Object.Up, results, layers: ground);
        if (results.Count > 0) body.AddForce(-App.Physics.Gravity * Part.Mass);
        if (results is [var below, ..] && below.Distance <= PhysicPresets.SPEED_PACK_GRAVITY_HEIGHT) ChangeUsage(below, probe);
        else usage = 0;
        body.AddForce(new Vector2(0, maxForce * usage));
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
        glow.Object.Parent!.Add(new SpriteScaler(caster.TargetPoint, PhysicPresets.SPEED_PACK_GRAVITY_HEIGHT));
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

    /// <summary>Looks two steps ahead: lifts more if the board would climb too slowly, and less if too fast.</summary>
    void ChangeUsage(RayHit below, Vector2 probe)
    {
        const float Height = PhysicPresets.SPEED_PACK_GRAVITY_HEIGHT;
        var away = below.Distance > 0 ? (probe - below.Point) / below.Distance : default;
        var missing = (below.Point.Y + away.Y * Height - probe.Y) / Height;
        var speed = Part.PartRigidbody2D.Velocity.Y;
        var change = speed - lastSpeed;
        var lack = Part.Blueprint.Curves["climbSpeed"].At(missing) - (speed + 2 * change);
        var share = MathF.Min(MathF.Abs(lack) / GentleBelow, 1);
        usage = lack > 0 ? float.Lerp(usage, 1, LerpPositive * share) : float.Lerp(usage, 0, LerpNegative * share);
    }
}
