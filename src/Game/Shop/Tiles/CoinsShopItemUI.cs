namespace Dunetrekka.Game;

public sealed class CoinsShopItemUI : ExchangeShopItemUI
{
    ShopItemUIAnimation animation = null!;

    /// <summary>The tile's highlight.</summary>
    public Sequence GetSequence() => animation.GetSequence();

    protected internal override void Compose()
    {
        (UiTextProductHeader, var ground) = ComposeSmall(LightColor.Gold);
        (animation, Heap) = ground.AddRankedHeap(TileLooks.Coins);
    }

    protected override void UnwrapProductData()
    {
        base.UnwrapProductData();
        UiTextProductHeader.Text = TextPresets.GetLocalization(DataItem.LocalizationName);
        animation.SetBackground((int)DataItem.SortPosition);
        animation.SetLabel(DataItem.LabelTag);
    }
}
