using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>The windows around a race, for a player who has come some way.</summary>
static class RaceExhibits
{
    public static void Begin()
    {
        Stand.MakeLandscape();
        Welcome();
    }

    /// <summary>The player and the interface, with nothing behind it.</summary>
    public static void Welcome()
    {
        Workshop.StockMissions();
        RewardRoadManager.Instance.StarRoadResources.TryAdd(10, new() { CurrencyItems = new() { [CurrencyTypes.COINS] = 100 } });
        CoreData.BasicUserProgress = new(new()
        {
            company_mission_selected = "l1_m4",
            company_missions =
            [
                .. new[] { 3, 2, 1, 0 }.Select((stars, i) => new SubclassMissionProgress { ID = $"l1_m{i + 1}", stars = stars }),
            ],
            wallet = [new() { ID = "coins", count = 1250 }, new() { ID = "crystals", count = 35 }],
        });
        App.Scenes.Active.Create("UIManager").Add<UIManager>().TopPanel.Object.Active = true;
    }
}
