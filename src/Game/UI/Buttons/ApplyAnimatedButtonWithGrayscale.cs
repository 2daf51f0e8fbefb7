namespace Dunetrekka.Game;

/// <summary>Carries a price, which turns red when the player can't pay it.</summary>
public sealed class ApplyAnimatedButtonWithGrayscale : AnimatedButtonWithGrayscale
{
    Image currency = null!;
    Label? price;
    bool isEnough = true;

    public Color NotEnoughCoinsColor { get; init; } = Game.Colors.Bad;

    public string TextNeededCoins { set => price!.Text = value; }

    /// <summary>Whose icon stands before the price; none for real money and for what is free.</summary>
    public CurrencyTypes? Currency
    {
        set
        {
            currency.Object.Active = value is not null;
            if (value is { } type) currency.Sprite = SpriteHelperUI.Instance.GetCurrencyImage(type);
        }
    }

    /// <summary>The button also holds still while there isn't enough, until it is told otherwise.</summary>
    public void SetIsEnoughCoinsState(bool isEnough)
    {
        this.isEnough = isEnough;
        SetAnimate(isEnough);
        Dress();
    }

    internal void AddPrice(CurrencyTypes type)
    {
        currency = AddSymbol(SpriteHelperUI.Instance.GetCurrencyImage(type), TextStyle.Size * ButtonContent.PriceIconShare);
        price = AddText("");
    }

    protected override void Dress(ControlState state)
    {
        base.Dress(state);
        if (price is not null && !isEnough)
        {
            price.Style = TextStyle with { Color = NotEnoughCoinsColor };
            price.Effects = default;
        }
    }
}
