using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>The festive wheel. No services answer here, so once pulled it turns on and on.</summary>
static class RouletteExhibits
{
    public static ExhibitGroup Group { get; } = new("Festive wheel",
    [
        new("roulette", () => Open(bells: 75), 1.4f),
        new("roulette:first", () => Open(bells: 45, isFirst: true), 1.6f),
        new("roulette:poor", () => Open(bells: 12).Arm.Pull(), 1.5f),
        new("roulette:owned", () => Open(bells: 75, ownsOutfits: true), 1.4f),
        new("roulette:turning", () => Open(bells: 75).Arm.Pull(), 1.5f),
    ]);

    static Roulette Open(int bells, bool isFirst = false, bool ownsOutfits = false)
    {
        var ui = WindowExhibits.Open();
        Stand.SilenceServices();
        Winner.Begin();
        CoreData.BasicServerConfig = new() { ServerGameConfig = Workshop.Config };
        CurrencyManager.SetCurrency(new(bells, CurrencyTypes.XMAS_BELL), updateBar: true);
        if (ownsOutfits) CoreData.BasicUserProgress!.AvailablePilotSkins.Value = SkinsManager.Instance.GetAllItemsID();
        if (isFirst) App.Preferences.Delete(PrefsPresets.IsBuyXmasRoulette2022);
        else App.Preferences.Set(PrefsPresets.IsBuyXmasRoulette2022, "");
        return ui.OpenWindow(UiWindows.Roulette, force: true)!.Object.GetBelow<Roulette>()!;
    }
}
