using System.Net;

namespace Dunetrekka.Game;

public sealed partial class LoadDataCommand
{
    const string Localization_postfix = "_and";

    /// <summary>When the new texts can't be had, the old ones stay until the next start.</summary>
    async Task LoadLocalization(Manifest manifest)
    {
        var device = CoreData.BasicUserProfile!;
        if (!IsSame(device.LocalizationHash, manifest.LocalizationDate))
        {
            Screen.SetLoadingText("Updating localization");
            using var answer = await Download(S3UpdateURL + manifest.LocalizationUrl + Localization_postfix);
            if (answer.StatusCode == HttpStatusCode.OK && TryKeep(await answer.Content.ReadAsByteArrayAsync()))
                device.LocalizationHash = manifest.LocalizationDate;
        }

        Screen.SetLoadingText("Loading localization");
        if (!TextPresets.ApplyLanguage(device.UserLanguage)) App.Log.Error("LoadDataCommand.LoadLocalization : Can`t load localization");
    }

    static bool TryKeep(byte[] texts)
    {
        try
        {
            App.Files.Write("localization", texts);
            return true;
        }
        catch (Exception error) when (DataFiles.IsTrouble(error))
        {
            App.Log.Warning($"The new texts can't be kept: {error.Message}");
            return false;
        }
    }
}
