namespace Dunetrekka.Game;

/// <summary>A piece of clothing, framed on a pilot.</summary>
/// <param name="card">Holds the pilot.</param>
public sealed class UIRewardWindowPilotSkinComponent(Rect card, Rect background, PilotSkinnerUI skinner, ClothesFrames frames)
    : UIRewardWindowContainerComponent
{
    public Rect? NewShineContainer { get; init; }
    public NewRewardShow? NewShow { get; init; }

    /// <summary>Says on the card that it shows a piece of clothing.</summary>
    public Label? Caption { get; init; }

    public Sequence SkinAnimationCoroutine(SkinUIAdapter adapter)
    {
        NewShineContainer?.Object.Active = true;
        var reveal = new Sequence()
            .Append(PartImageSequence(adapter.DataItem))
            .Join(ShineImageSequence(Sprites.GetRarityColor(RarityType.Legendary)))
            .Join(HeaderSequence(TextPresets.GetLocalization(InGameText.CONGRATULATIONS)));
        return NewShow is null ? reveal : reveal.Append(NewShow.GetSequence());
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Hide(card, background, NewShow);
    }

    Sequence PartImageSequence(RoverPilotSkinDataItem skin)
    {
        skinner.DisableAutoSkinUpdate();
        skinner.TakeOffSkins();
        skinner.ApplySkin(skin);
        frames.Show(skin.SkinClothes);
        background.Object.Active = true;
        Caption?.Text = TextPresets.GetLocalization(InGameText.SKIN_PART);
        return RevealSteps.Picture.Scaling(card);
    }
}
