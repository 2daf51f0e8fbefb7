using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A slab that shakes when the rover touches it, drops, and crumbles on the ground. Its object lies in the middle of its top.</summary>
public sealed class FallingBridgePartObst(SlabKind kind, Rubble rubble, float width, float shakeTime)
    : FallingBaseObst, IObstacle, IContactListener
{
    /// <summary>Metres, as it is drawn.</summary>
    public const float UsualWidth = 1.25f, Thickness = 0.35f;

    /// <summary>Metres that it leaves free at each end, above and below, so that it falls clear of banks and neighbours.</summary>
    public const float UpperPlay = 0.035f, LowerPlay = 0.2f;

    const float Mass = 15;

    /// <summary>Metres; its own thickness wouldn't show there.</summary>
    const float ThicknessOnMap = 0.9f;

    static readonly PhysicsMaterial Solid = new("slab"), Floe = new("floe");

    Body body = null!;
    Collider collider = null!;
    SceneObject picture = null!;
    ParticleSystem dust = null!, pebbles = null!, trail = null!;
    FallingBridgeObst parentBridge = null!;
    (Vector2 Position, float Rotation) home;
    bool isStarted;

    public FailCause Harm => FailCause.Bridge;

    public static Bounds ShapeOnMap(float width) => new(new(-width / 2, -ThicknessOnMap), new(width / 2, 0));

    public void SetParentBridge(FallingBridgeObst bridge) => parentBridge = bridge;

    public void OnContactBegan(Contact contact)
    {
        if (contact.Other.Object.IsRoverAndHero())
        {
            if (!isStarted) RoverBlackBox.Instance?.LoseGround();
            GiveWay();
        }
        else if (contact.Other.Object.IsTerrain())
        {
            PlayAt(contact[0].Position, AudioClipsEnum.RockFall);
            CrackStone(contact[0].Position);
        }
    }

    public IEnumerator<Wait> EnableFalling()
    {
        yield return Wait.Seconds(shakeTime);
        dust.Stop();
        pebbles.Stop();
        trail.Play();
        body.Kind = BodyKind.Dynamic;
        PlayAt(Object.Position, AudioClipsEnum.RockWhoosh);
    }

    public void CrackStone(Vector2 point)
    {
        body.Kind = BodyKind.Static;
        collider.Enabled = false;
        picture.Active = false;
        parentBridge.Crumbling.Burst(point);
        trail.Stop();
    }

    public override void SetDefaultState()
    {
        isStarted = false;
        body.Kind = BodyKind.Static;
        collider.Enabled = true;
        picture.Active = true;
        (Object.LocalPosition, Object.LocalRotation) = home;
        dust.Play();
        pebbles.Play();
        trail.Stop();
        base.SetDefaultState();
    }

    protected override void OnCreated()
    {
        var (top, bottom) = (width / 2 - UpperPlay, width / 2 - LowerPlay);
        home = (Object.LocalPosition, Object.LocalRotation);
        body = Object.Add(new Body { Kind = BodyKind.Static, Mass = Mass });
        collider = Object.Add(new PolygonCollider
        {
            Points = [new(-bottom, -Thickness), new(bottom, -Thickness), new(top, 0), new(-top, 0)],
            Material = kind == SlabKind.Floe ? Floe : Solid,
        });

        picture = new SceneObject("Picture", Object);
        picture.AddWorldPicture($"slabs#{kind.ToString().ToLowerInvariant()}", DrawOrder.Objects, order: 1, rubble.Palette)
            .Object.LocalScale = new(width / UsualWidth, 1);
        picture.ShowOnMinimap(MinimapShapeKind.Obstacle, ShapeOnMap(width));
        dust = AddBelow(rubble.Dust(width, rate: Sparse()));
        pebbles = AddBelow(rubble.Pebbles(width, rate: Sparse()));
        trail = AddBelow(rubble.Dust(width, rate: 14));

        // Each slab at a pace of its own.
        static float Sparse() => new FloatRange(0.25f, 0.9f).Pick();
    }

    ParticleSystem AddBelow(ParticleSettings settings) =>
        new SceneObject("Particles", Object) { LocalPosition = new(0, -Thickness) }.Add(new ParticleSystem(settings));

    void GiveWay()
    {
        if (isStarted) return;
        isStarted = true;
        // Only the picture: tyres would burst on the steps between shaking slabs.
        Shake(picture, shakeTime);
        StartRoutine(EnableFalling());
        parentBridge.PlayDemolitionSound();
    }
}
