using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>Something on the shelves of the shop.</summary>
public abstract class ShopDataItem(string textKeys) : GameAssetDataItem(textKeys)
{
    public override string LocalizationName => TextID;

    public Sprite Icon => App.Assets.Sprite(IconName);

    /// <summary>The key of the words on its label; empty without one.</summary>
    [JsonProperty("label")]
    public string LabelTag { get; set; } = "";

    [JsonProperty("icon", Required = Required.Always)]
    string IconName { get; set; } = "";
}
