using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The part in the upgrade window: it hovers in its light, and blinks when it has been upgraded.</summary>
public sealed class PartShineAnimationUI : Component
{
    const int IdleLoops = 99998;
    const float PartIdleMovementCycleTime = 1.5f, PartIdleImageMovementY = 5, PartMaxScale = 1.2f, PartBlinkAlpha = 0.85f,
        PartScaleTimeForward = 0.25f, PartScaleTimeBackward = 0.45f, ShineIdleCycleTime = 2, IdleShinesUpgradeMaxScale = 1.2f,
        IdleShinesScaleTime = 0.3f, UpgradeShineEnableDelay = 0.05f, UpgradeShineEnableTime = 0.2f, UpgradeShineMaxScale = 7.5f,
        UpgradeShineScaleTime = 0.6f, MaskShineEnableDelay = 0.5f, MaskShineScaleTime = 0.3f, MaskShineFadeToZeroTime = 0.4f;

    static readonly Vector2 MainShineMaxScale = new(1.15f), HorizontalShineMaxScale = new(1.15f, 1.05f), Room = new(420, 290);

    readonly Rect shines;
    readonly Image mainShine, horizontalShine, upgradeShine;
    readonly Graphic rays;
    readonly PartPicture part;
    readonly ParticleSystem idleSparks, flares, stars;
    Tween? idlePart, idleShine;

    PartShineAnimationUI(Rect place, Component lightRoom)
    {
        shines = lightRoom.AddRect("Shines").Stretch();
        rays = shines.AddRays("Rays", Color.White).Pin(At.Center, default, new(820));
        mainShine = shines.AddHalo("Main", Color.White).Pin(At.Center, default, new(600));
        horizontalShine = shines.AddHalo("Horizontal", Color.White).Pin(At.Center, default, new(760, 150));
        idleSparks = place.AddParticles("Idle", ParticleEffects.Twinkle() with { Shape = EmitterShape.Circle(2) }, 105);
        upgradeShine = place.AddHalo("UpgradeShine", Color.Clear).Pin(At.Center, default, new(160));
        flares = place.AddParticles("Flares", RewardParticles.Burst(16, EmitterShape.Circle(0.5f)) with
        {
            Sprites = [App.Assets.Sprite("effects/spark")],
            FacesAhead = true,
            Rotation = 0,
            Spin = 0,
            Speed = (7, 13),
            Size = (0.5f, 0.9f),
        }, 100);
        stars = place.AddParticles("Stars", RewardParticles.Burst(22, EmitterShape.Circle(0.9f)), 110);
        part = new(place);
    }

    /// <param name="lightRoom">Takes the lights behind the part, so that it can cut them off.</param>
    public static PartShineAnimationUI AddTo(Component parent, Component lightRoom)
    {
        var place = parent.AddRect("Part").Stretch();
        return place.Object.Add(new PartShineAnimationUI(place, lightRoom));
    }

    public void SetIcon(Sprite partSprite) => part.Show(partSprite, partSprite.Size, Room);

    /// <summary>Gives all light the colour of a rarity.</summary>
    public void Tint(Color color)
    {
        var pale = Color.Lerp(color, Color.White, 0.55f);
        mainShine.Color = color;
        horizontalShine.Color = pale.WithAlpha(0.6f);
        rays.Color = pale.WithAlpha(0.4f);
        idleSparks.Settings.StartColor = flares.Settings.StartColor = new((0, pale), (1, color));
    }

    public Sequence GetUpgradeBlinkAnimation() => new Sequence().BoundTo(this)
        .Append(() =>
        {
            idleShine?.Pause();
            upgradeShine.Object.LocalScale = Vector2.One;
            upgradeShine.Color = ColorPresets.TRANSPARENT;
            part.Flash.Color = ColorPresets.TRANSPARENT;
            part.ResetSweep();
        })
        .Insert(0, part.Image.Object.TweenScale(PartMaxScale, PartScaleTimeForward).Eased(Ease.Linear))
        .Insert(0, shines.Object.TweenScale(IdleShinesUpgradeMaxScale, IdleShinesScaleTime).Looped(2, yoyo: true))
        .Insert(0, part.Image.TweenAlpha(PartBlinkAlpha, PartScaleTimeForward))
        .Insert(0, part.Flash.TweenAlpha(PartBlinkAlpha, PartScaleTimeForward))
        .Insert(UpgradeShineEnableDelay, upgradeShine.TweenAlpha(1, UpgradeShineEnableTime).Eased(Ease.Linear))
        .Insert(UpgradeShineEnableDelay, upgradeShine.Object.TweenScale(UpgradeShineMaxScale, UpgradeShineScaleTime))
        .Insert(UpgradeShineEnableDelay + UpgradeShineEnableTime,
            upgradeShine.TweenAlpha(0, UpgradeShineScaleTime - UpgradeShineEnableTime).OnStart(StartUpgradeParticles))
        .Insert(PartScaleTimeForward, part.Image.Object.TweenScale(1, PartScaleTimeBackward).Eased(Ease.OutBack))
        .Insert(PartScaleTimeForward, part.Image.TweenAlpha(1, PartScaleTimeBackward))
        .Insert(PartScaleTimeForward, part.Flash.TweenAlpha(0, MaskShineFadeToZeroTime))
        .Insert(MaskShineEnableDelay, part.GetSweep(MaskShineScaleTime, Ease.Linear))
        .Append(() => idleShine?.Play());

    public void StartUpgradeParticles()
    {
        flares.Play();
        stars.Play();
    }

    protected override void OnEnabled()
    {
        idlePart ??= part.Image.Rect.TweenAnchoredY(PartIdleImageMovementY, PartIdleMovementCycleTime).Eased(Ease.InOutSine)
            .Looped(IdleLoops, yoyo: true).InRealTime();
        idleShine ??= new Sequence()
            .Join(mainShine.Object.TweenScale(MainShineMaxScale, ShineIdleCycleTime))
            .Join(horizontalShine.Object.TweenScale(HorizontalShineMaxScale, ShineIdleCycleTime))
            .Looped(IdleLoops, yoyo: true).InRealTime();
        idlePart.Restart();
        idleShine.Restart();
        idleSparks.Play();
    }

    protected override void OnDisabled()
    {
        idlePart?.Pause();
        idleShine?.Pause();
        flares.Stop();
        stars.Stop();
    }
}
