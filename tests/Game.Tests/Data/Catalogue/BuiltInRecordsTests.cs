using Dunetrekka.Contract;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game.Tests.Data;

public class BuiltInRecordsTests
{
    /// <summary>A missing picture is logged as an error, which fails the run.</summary>
    [Fact]
    public void Every_record_has_its_texts_and_pictures()
    {
        using var run = new TestRun();
        App.Log.Written += (level, text) => Assert.False(level == LogLevel.Warning, text);
        var texts = JObject.Parse(AssetBundlesUtils.GetAsset(BundleType.Localization, "English")!);

        var keys = Load("parts", RoverPartsManager.Instance)
            .SelectMany(part => new[] { part.LocalizationName, part.LocalizationCodeAnnotation, part.LocalizationCodeFullAnnotation })
            .Concat(Load("catalogue/planets.json", GameLocationsManager.Instance).Select(planet => planet.LocalizationName))
            .Concat(Load("catalogue/missions.json", GameMissionsManager.Instance).Select(mission => mission.LocalizationName))
            .Concat(Load("catalogue/skins.json", SkinsManager.Instance).Select(skin => skin.ID))
            .Concat(Load("catalogue/exchange.json", CurrExchangeManager.Instance).Select(offer => offer.LocalizationName))
            .Concat(Load("catalogue/hints.json", ConstructorHintsManager.Instance).Select(hint => hint.ID))
            .Concat(Load("catalogue/products.json", CoreData.BasicNativeStore).Select(product => product.LocalizationName))
            .Concat(Load("catalogue/chests.json", StoreChestsManager.Instance).Select(chest => chest.InfoLocalization))
            .Concat(Ids("config/part_packs").Concat(Ids("config/special_part_packs")).Select(pack => $"part_pack_name_{pack}"))
            .Select(key => key.ToLowerInvariant()).ToList();

        Assert.DoesNotContain(keys, key => !texts.ContainsKey(key));
        _ = Records(CurrExchangeManager.Instance).Concat<ShopDataItem>(Records(CoreData.BasicNativeStore)).Select(offer => offer.Icon).ToList();
        _ = Records(StoreChestsManager.Instance).Select(chest => (chest.ChestSprite, chest.ChestBackgroundSprite)).ToList();
        _ = Records(GameLocationsManager.Instance)
            .Select(planet => (planet.MissionSprite, planet.EndlessRoverConstructionBackground, planet.CheckpointView.DirtTexture)).ToList();
        _ = Records(GameMissionsManager.Instance).Where(mission => mission.ID.Contains("_m")).Select(mission => mission.TileSprite).ToList();
        _ = Records(RoverPartsManager.Instance).Select(part => part.IconModelElement).ToList();
        _ = Records(ConstructorHintsManager.Instance).SelectMany(hint => hint.Frames.Append(hint.Sticker)).ToList();
        _ = Records(SkinsManager.Instance).SelectMany(skin => skin.GetSkinPartDataItem().Concat(skin.GetSkinPartDetailItem())).Select(part => part.Model).ToList();
    }

    [Fact]
    public void Bonuses_extras_and_offers_have_their_texts()
    {
        using var run = RunningGame.Start().EnterMenu();
        var parts = RoverPartsManager.Instance;

        string[] keys =
        [
            .. parts.GetAllItemsID().Where(parts.HasPropertyMultiplier).Select(id => "multiplier_header_" + id),
            .. Records(parts).Where(part => parts.TryGetExtraProperties(part.ID, out _))
                .SelectMany(part => new[] { "extra_header_" + part.LocalizationName, "extra_description_" + part.LocalizationName }),
            .. Records(PartPacksManager.Instance).Select(pack => pack.LocalizationCodeAnnotation),
            .. Records(CoreData.BasicNativeStore).SelectMany(product => product.AdditionalTags.Append(product.Description).Append(product.LabelTag)),
        ];

        Assert.DoesNotContain(keys, key => key != "" && TextPresets.GetLocalization(key).StartsWith("-#"));
    }

    [Fact]
    public void Chests_promise_what_the_services_put_into_them()
    {
        using var run = RunningGame.Start().EnterMenu();

        foreach (var (id, pack) in JObject.Parse(App.Assets.Text("catalogue/packs.json")))
        {
            var planets = StoreChestsManager.Instance.AllStoreChests[id].CardsDrop;
            Assert.NotEmpty(planets);
            foreach (var planet in planets)
            {
                var biome = GameLocationsManager.Instance.AllGameLocations[planet.LocationID].Biome;
                Assert.Contains(biome, pack!["biomes"]?.ToObject<BiomeType[]>() ?? [biome]);
                Assert.Equal(((int)pack["coins"]![0]!, (int)pack["coins"]![1]!), planet.CoinsRange);
                Assert.NotEmpty(planet.Drops);
                Assert.All(planet.Drops, drop =>
                {
                    Assert.Equal((int)pack["cards"]![drop.Rarity.ToString().ToLowerInvariant()]!, drop.Count);
                    Assert.All(drop.PossiblePartsID!, part => Assert.Equal((biome, drop.Rarity), (part.Biome, part.Rarity)));
                });
            }
        }
    }

    [Fact]
    public void Cargo_and_the_parts_of_the_seasons_can_be_left_out_of_the_list_of_parts()
    {
        using var run = RunningGame.Start().EnterMenu();
        var parts = RoverPartsManager.Instance;

        var leftOut = parts.GetAllParts(excludeNonAvailable: false).Except(parts.GetAllParts(excludeNonAvailable: true));

        var expected = parts.GetAllPartsByBiome(BiomeType.Xmas).Concat(parts.GetAllPartsByBiome(BiomeType.Halloween))
            .Concat(parts.GetAllPartsByCategories(RoverPartCategories.CargoBox, RoverPartCategories.Package));
        Assert.Equal(expected.ToHashSet(), leftOut.ToHashSet());
    }

    static IEnumerable<string> Ids(string file) => JObject.Parse(App.Assets.Text(file + ".json")).Properties().Select(entry => entry.Name);

    static IEnumerable<T> Load<T>(string path, ItemManager<T> catalogue) where T : GameAssetDataItem
    {
        AssetLoader.LoadDataItemAssets(path, catalogue);
        return Records(catalogue);
    }

    static IEnumerable<T> Records<T>(ItemManager<T> catalogue) where T : GameDataItem =>
        catalogue.GetAllItemsID().Select(catalogue.GetGameItemByID);
}
