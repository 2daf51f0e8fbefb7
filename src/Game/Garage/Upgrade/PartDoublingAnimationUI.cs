using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The new copy of a part pops up in sparks, and hovers.</summary>
public sealed class PartDoublingAnimationUI : BaseWindowElementAnimationUI
{
    const float PartScaleTime = 0.25f, PartFadeTime = 0.2f, SweepTime = 0.3f, IdleAnimCycleTime = 2, IdleAnimDeltaY = 25,
        IconSizeMultiplier = 1.25f;

    /// <summary>As good as endless, which a step of a sequence can't be.</summary>
    const int IdleLoops = 99998;

    static readonly Vector2 Room = new(720, 400);

    readonly PartPicture part;
    readonly ParticleSystem lighting;

    PartDoublingAnimationUI(Rect place)
    {
        part = new(place);
        lighting = place.AddParticles("Lighting", ParticleEffects.Twinkle() with { Rate = 9, Bursts = [new(12)] }, 2 * Sprite.UnitsPerMetre);
        lighting.Object.Active = false;
    }

    public static PartDoublingAnimationUI AddTo(Component parent)
    {
        var place = parent.AddRect("Part").Sized(Room.X, Room.Y);
        return place.Object.Add(new PartDoublingAnimationUI(place));
    }

    public void SetIcon(Sprite partSprite)
    {
        part.Show(partSprite, partSprite.Size * IconSizeMultiplier, Room);
        var size = part.Holder.Size * part.Holder.Object.LocalScale / lighting.Object.LocalScale;
        lighting.Settings.Shape = EmitterShape.Box(size.X, size.Y);
    }

    public override void SetInitialValues()
    {
        base.SetInitialValues();
        part.Image.Object.LocalScale = Vector2.Zero;
        part.Image.Color = ColorPresets.TRANSPARENT;
        lighting.Object.Active = false;
        part.ResetSweep();
    }

    public override Sequence GetAnimationSequence() => NewSequence()
        .Append(part.Image.Object.TweenScale(1, PartScaleTime).Eased(Ease.OutBack.With(overshoot: 3)))
        .Join(part.Image.TweenColor(Color.White, PartFadeTime))
        .Append(() =>
        {
            lighting.Object.Active = true;
            lighting.Play();
        })
        .Append(part.GetSweep(SweepTime, Ease.InQuad));

    public Sequence GetIdleAnimationSequence() => new Sequence().BoundTo(this)
        .Append(part.Holder.TweenAnchoredPositionBy(new(0, -IdleAnimDeltaY / 2), IdleAnimCycleTime / 2))
        .Append(part.Holder.TweenAnchoredPositionBy(new(0, IdleAnimDeltaY), IdleAnimCycleTime).Eased(Ease.InOutSine)
            .Looped(IdleLoops, yoyo: true));
}
