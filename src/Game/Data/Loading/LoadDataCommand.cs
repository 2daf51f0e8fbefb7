namespace Dunetrekka.Game;

/// <summary>Brings texts and catalogues up to date. So far there are only the English texts.</summary>
public sealed class LoadDataCommand : StartupCommand
{
    protected override Task Load()
    {
        GameManager.Instance.LoadingScreen.SetLoadingText("Loading localization");
        TextPresets.ApplyLocalization(null, AssetBundlesUtils.GetAsset(BundleType.Localization, "English")!);
        AssetBundlesUtils.UnloadBundle(BundleType.Localization);
        return Task.CompletedTask;
    }
}
