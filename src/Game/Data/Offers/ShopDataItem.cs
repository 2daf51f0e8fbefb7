using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>Something on the shelves of the shop.</summary>
public abstract class ShopDataItem(string textKeys) : GameAssetDataItem(textKeys)
{
    public override string LocalizationName => ID;

    public Sprite Icon => App.Assets.Sprite(IconName);

    /// <summary>The key of the words on its label; empty without one.</summary>
    [JsonProperty("label")]
    public string LabelTag { get; private set; } = "";

    [JsonProperty("icon", Required = Required.Always)]
    string IconName { get; set; } = "";
}
