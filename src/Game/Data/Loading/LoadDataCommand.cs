namespace Dunetrekka.Game;

/// <summary>Brings texts and catalogues up to date. So far there are only the English texts.</summary>
public sealed class LoadDataCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        GameManager.Instance.LoadingScreen.SetLoadingText("Loading localization");
        TextPresets.ApplyLocalization(null, AssetBundlesUtils.GetAsset(BundleType.Localization, "English")!);
        AssetBundlesUtils.UnloadBundle(BundleType.Localization);
        NotifyComplete();
    }
}
