using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Its roof takes three hits, and throws back what hits it.</summary>
public sealed class RoverPartAcidCockpitSpecialPhysics : RoofedCockpitSpecialPhysics, IUpdate
{
    const float RoofReboundStrength = 1.5f, HitDelay = 0.5f;

    /// <summary>Newton seconds with which the rest of the roof leaves.</summary>
    const float Push = 6;

    /// <summary>How the roof looks, and how it sounds when it gets there, by the hits that it can still take.</summary>
    static readonly (string Picture, AudioClipsEnum Sound)[] RoofHealthDict =
    [
        ("roof_3", AudioClipsEnum.IceWallObstacleDestroy), ("roof_2", AudioClipsEnum.IceWallObstacleDestroy),
        ("roof_1", AudioClipsEnum.IceWallObstacleHit), ("roof", AudioClipsEnum.None),
    ];

    SnowImpactParticleSystem chips = null!;
    int roofHealth = RoofHealthDict.Length - 1;
    float hitCooldown;

    public void Update() => hitCooldown -= App.Time.Delta;

    protected override void OnCreated()
    {
        base.OnCreated();
        RoofCollider.ContactBegan += ProcessRoofCollision;
        chips = new SceneObject("Chips", Object).Add(new SnowImpactParticleSystem(default, "#A3D145", "#73A02B", "#DDF596"));
        Part.PartWasBroken += _ =>
        {
            if (!RoofBroken) SetDisabledState();
        };
    }

    public override void SetDisabledState()
    {
        base.SetDisabledState();
        // What is left of it flies off in its last shape; only the stumps of its struts stay.
        Part.Figure.Pictures["roof_3"].Object.Active = true;
        Drop(RoofCollider);
        Roof.Object.ChangeLayerRecursive(LayerPresets.BrokenRoverPhysicParts);
        Roof.Object.Add(new BrokenPartDestroyer());
        Roof.AddImpulse(Push * Object.Up);
    }

    void ProcessRoofCollision(Contact contact)
    {
        if (RoofBroken || hitCooldown > 0 || contact.OtherObject.IsPhysicPart()) return;
        hitCooldown = HitDelay;
        chips.PlayCenterShards(contact[0]);
        if (contact.Other.Body is { Kind: BodyKind.Dynamic } other)
            other.Velocity = RoofReboundStrength * Vector2.Reflect(Roof.Velocity - contact.RelativeVelocity, contact[0].Normal);

        var (picture, sound) = RoofHealthDict[--roofHealth];
        Get<RoverPartDirtFX>()!.UpdateSpriteUV(Part.Figure.Pictures[picture].Sprite);
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, sound);
        CameraManager.Instance.ExplosionCamera();
        if (roofHealth == 0) SetDisabledState();
        else
        {
            Part.Figure.Pictures[RoofHealthDict[roofHealth + 1].Picture].Object.Active = false;
            Part.Figure.Pictures[picture].Object.Active = true;
        }
    }
}
