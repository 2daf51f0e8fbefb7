using System.Net;

namespace Dunetrekka.Game;

public sealed partial class LoadDataCommand
{
    const string DefaultLocalization = "English";
    const string Localization_postfix = "_and";

    /// <summary>When the new texts can't be had, the old ones stay until the next start.</summary>
    async Task LoadLocalization(Manifest manifest)
    {
        var device = CoreData.BasicUserProfile!;
        if (!IsSame(device.LocalizationHash, manifest.LocalizationDate))
        {
            Screen.SetLoadingText("Updating localization");
            using var answer = await Download(manifest.LocalizationUrl + Localization_postfix);
            if (answer.StatusCode == HttpStatusCode.OK)
            {
                App.Files.Write("localization", await answer.Content.ReadAsByteArrayAsync());
                device.LocalizationHash = manifest.LocalizationDate;
            }
        }

        Screen.SetLoadingText("Loading localization");
        if (TextsIn(DefaultLocalization) is { } english)
            TextPresets.ApplyLocalization(device.UserLanguage == DefaultLocalization ? null : TextsIn(device.UserLanguage), english);
        else App.Log.Error("LoadDataCommand.LoadLocalization : Can`t load localization");
        AssetBundlesUtils.UnloadBundle(BundleType.Localization);
    }

    static string? TextsIn(string language) => AssetBundlesUtils.GetAsset(BundleType.Localization, language);
}
