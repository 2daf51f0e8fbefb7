namespace Dunetrekka.Game;

public sealed class KeycardsShopItemUI : ExchangeShopItemUI
{
    protected internal override void Compose()
    {
        (UiTextProductHeader, var ground) = ComposeSmall(LightColor.Blue);
        Heap = ground.AddHeap();
    }

    protected override void UnwrapProductData()
    {
        base.UnwrapProductData();
        UiTextProductHeader.Text = TextPresets.GetLocalization(InGameText.KEYCARDS_PACK);
    }
}
