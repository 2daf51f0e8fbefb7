using Dunetrekka.Contract;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game.Tests.Shop;

public class NewOfferTests
{
    const string Pack = "part_pack_climber", Chest = "part_pack_full_speed";

    /// <summary>What the recipes say, file by file.</summary>
    static readonly Dictionary<string, string> additions = new()
    {
        ["config/part_packs"] = $$"""
            { "{{Pack}}": { "iapbundle": "{{Pack}}", "containsparts": "part_nitro;part_cave_lamp;part_cave_track" },
              "{{Chest}}": { "firstprice": "r_keycards 2", "otherprice": "r_keycards 2" } }
            """,
        ["config/native_store"] = $$"""{ "{{Pack}}": { "reward": "r_coins 9000;r_crystals 120;r_keycards 30;pp_{{Pack}}" } }""",
        ["catalogue/products"] = $$"""
            { "{{Pack}}": { "kind": "NonConsumable", "icon": "ui/offers/speed_pack", "description": "part_pack_starter", "tags": ["sale"] } }
            """,
        ["catalogue/packs"] = $$"""
            { "{{Chest}}": { "parts": 1, "chances": { "common": 1 }, "cards": { "common": 3, "rare": 2, "epic": 1 }, "coins": [5, 15] } }
            """,
        ["catalogue/chests"] = $$"""
            { "{{Pack}}": { "type": "AsIs", "info": "sale", "picture": "ui/offers/speed_pack", "background": "ui/chests/background_ice" },
              "{{Chest}}": { "type": "Big", "info": "sale", "picture": "ui/chests/chest_epic", "background": "ui/chests/background_ice" } }
            """,
        ["server/prices"] = $$"""{ "{{Pack}}": "$3.99" }""",
    };

    [Fact]
    public void A_pack_for_money_and_a_chest_for_keycards_need_only_content()
    {
        using var content = new ChangedContent((file, text) =>
        {
            if (!additions.TryGetValue(file, out var more)) return text;
            var data = JObject.Parse(text);
            data.Merge(JObject.Parse(more));
            return data.ToString();
        });
        using var run = RunningGame.Start(content: content.Folder).EnterMenu();
        run.Host.StepSeconds(3);
        var shop = UIManager.Instance.OpenWindow(UiWindows.Shop)!;
        run.Host.StepSeconds(1);
        Assert.Equal((TextPresets.NEW, null), (BadgeOn(Pack), BadgeOn(Chest)));

        TileOf(Pack).UiButtonBuy.OnPointerClick(new());
        run.Host.StepSeconds(2);
        var popup = UIManager.Instance.GetWindowByType(UiWindows.PopUpBuyChest)!;
        Assert.Equal(["9 000", "120", "30", "1", "1", "1"],
            popup.Object.GetAllBelow<BuyPackItem>().Where(cell => cell.Object.ActiveInTree).Select(cell => cell.Object.Find("Count")!.Get<Label>()!.Text));

        run.Host.Click(popup.Object.GetAllBelow<CustomButton>().Single(button => button.Object.Name == "Apply").Object.Rect!.WorldCenter);
        run.Press("Buy");
        run.Host.StepSeconds(2);
        Assert.True(CoreData.BasicUserProgress!.IsRoverPartBought("part_cave_track"));
        UIManager.Instance.CloseAllWindows();
        run.Host.StepSeconds(1);
        UIManager.Instance.OpenWindow(UiWindows.Shop);
        run.Host.StepSeconds(1);
        Assert.Equal($"{CurrencyManager.BalanceOf(CurrencyTypes.KEYCARDS) / 10}", BadgeOn(Chest));
        Assert.DoesNotContain(shop.Object.GetAllBelow<OfferItemUI>(), tile => tile.OfferConfig!.ID == Pack);

        OfferItemUI TileOf(string id) => shop.Object.GetAllBelow<OfferItemUI>().Single(tile => tile.OfferConfig!.ID == id);

        string? BadgeOn(string id) => TileOf(id).Object.GetBelow<NotificationMark>()!.Object.GetBelow<Label>()?.Text;
    }
}
