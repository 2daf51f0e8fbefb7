using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The star road at its start, and further on without and with the pass.</summary>
static class StarRoadExhibits
{
    public static ExhibitGroup Group { get; } = new("Star road",
    [
        new("road-start", () => Open(stars: 0, collectedUpTo: 0), 1),
        new("road", () => Open(stars: 13, collectedUpTo: 10), 1.5f),
        new("road-pass", () => Open(stars: 19, collectedUpTo: 16, hasPass: true), 1.5f),
        new("road-end", () => Open(stars: 125, collectedUpTo: 120), 1),
    ]);

    static void Open(int stars, int collectedUpTo, bool hasPass = false)
    {
        var ui = WindowExhibits.Open();
        Stand.SilenceServices();
        RewardRoadManager.Instance.StarRoadResources.Clear();
        PopupExhibits.Stock();
        var progress = CoreData.BasicUserProgress!;
        progress.CompanyMissions.Value["l1_m1"].Stars = stars;
        progress.CompanyMissions.ForceNotify();
        var collected = RewardRoadManager.Instance.StarRoadResources.Keys.Where(stage => stage <= collectedUpTo).ToList();
        progress.OpenedStarsRewards.Value = collected;
        if (hasPass)
        {
            App.Preferences.Delete(PrefsPresets.StarPassAnimationIsPlayed);
            progress.UpdateAllInApps([CoreData.BasicNativeStore.GetPurchaseByBaseID(RewardRoadManager.PREM_BASE_STRING)!.ID]);
            progress.OpenedStarsPremRewards.Value = [.. collected];
        }
        ui.OpenWindow(UiWindows.StarRoad);
    }
}
