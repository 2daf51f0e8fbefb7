using Dunetrekka.LocalCloud;

namespace Dunetrekka.RaceRunner;

/// <summary>Fills the parts' catalogue with the values that the services hand out, unless the game has done it.</summary>
static class Workshop
{
    public static void Stock()
    {
        var parts = RoverPartsManager.Instance;
        if (parts.AllRoverParts.Count > 0) return;
        AssetLoader.LoadDataItemAssets("parts", parts);
        parts.ApplyGameConfig(SubGameConfig.Parse(ConfigurationDocument.Compose(new(App.Setup.ContentFolder))));
    }
}
