namespace Dunetrekka.Game;

/// <summary>Cards of a part: they fill its bar, and those that it can't use turn into coins.</summary>
public sealed class UIRewardWindowPartComponent(PartCard card, Graphic partShine, Rect newBackground, NewRewardShow newShow)
    : UIRewardWindowContainerComponent
{
    static readonly SequenceData<float> BarFadeOut = new(1, 0, 0.4f, Ease.InQuart), CoinsFadeIn = new(0, 1, 0.2f);

    /// <summary>Tells the coins instead of the cards when all of them are spare.</summary>
    public bool CheckAddedValueEqualsExtraValue { get; init; }

    public Rect? DefaultShineContainer { get; init; }
    public Rect? NewShineContainer { get; init; }
    public CardSliderAnimationUI? PartsBar { get; init; }
    public CurrencySlot? CurrencySlot { get; init; }

    static RoverPartsManager Parts => RoverPartsManager.Instance;

    public Sequence PartAnimationSequence(PartCardUIAdapter adapter)
    {
        var part = Parts.GetGameItemByID(adapter.ID);
        NewShineContainer?.Object.Active = adapter.IsNew;
        DefaultShineContainer?.Object.Active = !adapter.IsNew;
        var reveal = new Sequence()
            .Append(HeaderSequence(TextPresets.GetLocalization(part.LocalizationName)))
            .Append(PartImageSequence(adapter))
            .Join(ShineImageSequence(Sprites.GetRarityColor(part.Rarity)));
        if (adapter.AddedValue != 0) reveal.Append(RewardValueSequence(ValueOf(adapter, part.Rarity), null));
        reveal.Append(PartNewImageSequence(adapter)).Append(PartsBarSequence(adapter));
        return adapter.ExtraValue > 0 ? reveal.Append(ExtraPartsBarSequence(adapter)) : reveal;
    }

    public Sequence PartImageSequence(PartCardUIAdapter adapter)
    {
        var part = Parts.GetGameItemByID(adapter.ID);
        card.Part = part.IconModelElement;
        card.Rarity = part.Rarity;
        partShine.Color = ColorPresets.GetShadowColorByPartRarity(part.Rarity);
        newBackground.Object.Active = adapter.IsNew;
        return RevealSteps.Picture.Scaling(card);
    }

    public Sequence PartNewImageSequence(PartCardUIAdapter adapter) => adapter.IsNew ? newShow.GetSequence() : new();

    public Sequence PartsBarSequence(PartCardUIAdapter adapter)
    {
        if (PartsBar is not { } bar) return new();
        var progress = CoreData.BasicUserProgress!;
        var part = progress.RoverParts.Value[adapter.ID];
        var goal = progress.IsPartUpgradable(adapter.ID) ? Parts.GetLevelPrice(adapter.ID, part.Level.Value + 1).Cards : -1;
        bar.SetValue(adapter.ValueBeforeAdding, goal, part.RPDI.Rarity);
        var rise = RevealSteps.Text.Scaling(bar);

        // The first cards of a new part have paid for the part itself.
        var gained = adapter.KeptValue;
        if (adapter.IsNew) gained = Math.Min(gained, CardsManager.GetFreeCardsHas(adapter.ID) - adapter.ValueBeforeAdding);
        return goal != -1 && gained > 0 ? rise.Append(bar.SetAnimatedValue(adapter.ValueBeforeAdding, gained, goal)) : rise;
    }

    public Sequence ExtraPartsBarSequence(PartCardUIAdapter adapter) => PartsBar is not { } bar || CurrencySlot is not { } coins ? new() :
        new Sequence()
            .Append(() => coins.Setup(new(CurrencyTypes.COINS, adapter.ExtraCoins.LowerPrice), isUseAudio: true))
            .Append(bar.TellFullSet(BarFadeOut.Duration))
            .Append(BarFadeOut.GetSequence(null, (alpha, seconds) => bar.CanvasGroup.TweenAlpha(alpha, seconds)))
            .Append(CoinsFadeIn.GetSequence(null, (alpha, seconds) => coins.CanvasGroup.TweenAlpha(alpha, seconds)))
            .Append(() => coins.FormattedCount = adapter.ExtraCoins.Price);

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Hide(card, PartsBar, newBackground, newShow);
        PartsBar?.CanvasGroup.Alpha = 1;
        CurrencySlot?.CanvasGroup.Alpha = 0;
    }

    string ValueOf(PartCardUIAdapter adapter, RarityType rarity) =>
        CheckAddedValueEqualsExtraValue && adapter.AddedValue == adapter.ExtraValue
            ? Parts.GetCompensationOverParts(rarity, adapter.ExtraValue).GetFormattedValue(IconAlignPosition.Right)
            : TextFormatter.FormatPartCards(adapter.AddedValue, rarity, IconAlignPosition.Right);
}
