namespace Dunetrekka.Game;

/// <summary>Everything that is sold for money.</summary>
public sealed class NativeStoreData : ItemManager<PurchaseDataItem>
{
    /// <summary>None for an unknown product.</summary>
    public PurchaseDataItem? GetPurchaseByBaseID(string baseId) => GameDataItems.GetValueOrDefault(baseId);

    public override void ApplyGameConfig(SubGameConfig gameConfig) => Configure(gameConfig.NativeStore, (product, values) =>
        (product.GameResource, product.InVersion) = (CompositeResource.Parse(values.Reward), values.GameVer));
}
