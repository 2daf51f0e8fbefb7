namespace Dunetrekka.Game;

/// <summary>Makes its button the icon of an offer, which leads to the shop.</summary>
public sealed class UIOfferConstuctorItem : Component
{
    CustomButton Button => Get<CustomButton>()!;

    public void Init(ShopOfferConfig config) => Button.Icon = config.PurchaseDataItem?.Icon;

    public void SetInteractable(bool isInteractable) => Button.Interactable = isInteractable;

    protected override void OnCreated() => Button.Clicked += () => UIManager.Instance.OpenWindow(UiWindows.Shop);
}
