using R3;

namespace Dunetrekka.Game;

/// <summary>A row with an icon for each offer that is advertised outside the shop.</summary>
public sealed class UIOfferConstuctorContainer : Component
{
    IDisposable? shopChanges;

    public IReadOnlyList<UIOfferConstuctorItem> Items { get; private set; } = [];

    public static UIOfferConstuctorContainer Make(Component parent) => parent.AddRow("Offers", ShopPieces.Gap)
        .WithItems(row => row.AddRoundButton("Offer", "gift").Object.Add<UIOfferConstuctorItem>()).Object.Add<UIOfferConstuctorContainer>();

    protected override void OnEnabled() => shopChanges = CoreData.BasicUserProgress?.ShopConfig?.Subscribe(_ => Items =
        CollectionInstantiator.Update(this, ShopOfferController.GetOffersWithoutCrystals(),
            (UIOfferConstuctorItem item, ShopOfferConfig offer) => item.Init(offer)));

    protected override void OnDisabled() => shopChanges?.Dispose();
}
