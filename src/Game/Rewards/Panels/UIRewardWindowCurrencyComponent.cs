namespace Dunetrekka.Game;

/// <summary>A heap of money, and the player's own counting up by it.</summary>
public sealed class UIRewardWindowCurrencyComponent : UIRewardWindowContainerComponent
{
    public Image? CurrencyImage { get; init; }

    /// <summary>What grows: the picture, unless it lies on a card.</summary>
    public Rect? CurrencyContainer { get => field ?? CurrencyImage?.Rect; init; }

    public Label? BarHeader { get; init; }
    public CurrencySlot? CurrencyBar { get; init; }

    public Sequence CurrencyAnimationSequence(CurrencyUIAdapter adapter)
    {
        var (amount, type) = adapter.CurrencyData;
        var color = Sprites.GetCurrencyColor(type);
        var owned = new Currency(type, adapter.ValueBeforeAdding);
        owned.SetBalance(adapter.ValueBeforeAdding + amount, updateVisualBalance: false);
        return new Sequence()
            .Append(HeaderSequence(TextPresets.GetLocalization(type.ToString())))
            .Append(CurrencyImageSequence(adapter.CurrencyData))
            .Join(ShineImageSequence(color))
            .Append(RewardValueSequence(TextFormatter.FormatCurrency(amount, type, IconAlignPosition.Right), color))
            .Append(CurrencyBarSequence(owned));
    }

    public Sequence CurrencyImageSequence(CurrencyItem currency) =>
        RevealSteps.Picture.Scaling(CurrencyContainer, () => CurrencyImage?.Sprite = Sprites.GetRewardSprite(currency.CurrencyType));

    /// <summary>Counts from the shown balance to the real one.</summary>
    public Sequence CurrencyBarSequence(Currency currency)
    {
        if (CurrencyBar is not { } bar) return new();
        bar.Setup(currency, isUseAudio: true);
        BarHeader?.Text = TextPresets.GetLocalization(InGameText.REWARD_YOUR_CURRENCY,
            TextPresets.GetLocalization($"{currency.CurrencyType}"));
        return RevealSteps.Bar.Scaling(bar).Join(RevealSteps.Bar.Scaling(BarHeader))
            .Append(() => bar.FormattedCount = currency.Balance.CurrentValue);
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        CurrencyImage?.Sprite = null;
        BarHeader?.Text = "";
        Hide(CurrencyContainer);
        Shrink(BarHeader, CurrencyBar);
    }
}
