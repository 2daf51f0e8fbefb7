namespace Dunetrekka.Game;

/// <summary>A pack of crystals from the store. Its owner does the buying.</summary>
public sealed class CrystalsShopItemUI : IAPShopItemUI
{
    Label header = null!;
    BaseCurrencyContainerUI heap = null!;
    ShopItemUIAnimation animation = null!;

    /// <summary>The tile's highlight.</summary>
    public Sequence GetSequence() => animation.GetSequence();

    protected internal override void Compose()
    {
        (header, var ground) = ComposeSmall(LightColor.Purple);
        (animation, heap) = ground.AddRankedHeap(TileLooks.Crystals);
    }

    protected override void UnwrapProductData()
    {
        var product = PurchaseDataItem!;
        header.Text = TextPresets.GetLocalization(product.Title);
        heap.SetCurrencyData(product.GameResource.FirstCurrency ?? CurrencyItem.ZeroCrystals, product.Icon);
        animation.SetBackground((int)product.SortPosition);
        animation.SetLabel(product.LabelTag);
    }
}
