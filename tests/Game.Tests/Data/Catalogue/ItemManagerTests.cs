namespace Dunetrekka.Game.Tests.Data;

public class ItemManagerTests
{
    static SkinsManager Skins => SkinsManager.Instance;

    [Fact]
    public void Records_are_listed_by_their_place_and_then_as_they_came()
    {
        using var run = new TestRun();
        foreach (var (id, place) in new[] { ("c", 1f), ("b", 0.5f), ("a", 1f) }) Skins.AddGameItem(new() { ID = id, SortPosition = place });

        Assert.Equal(["b", "c", "a"], Skins.GetAllItemsID());
    }

    [Fact]
    public void An_id_stands_for_one_record()
    {
        using var run = new TestRun();
        Skins.AddGameItem(new() { ID = "comet_helm" });

        Assert.Equal("comet_helm", Skins.GetGameItemByID("Comet_helm").ID);
        Assert.Equal("ItemManager.AddGameItem: duplicate items (comet_helm)",
            Assert.Throws<InvalidOperationException>(() => Skins.AddGameItem(new() { ID = "comet_helm" })).Message);
        Assert.Equal("ItemManager.GetGameItemByID: items not found (comet_pants)",
            Assert.Throws<KeyNotFoundException>(() => Skins.GetGameItemByID("comet_pants")).Message);
        Assert.False(Skins.TryGetGameItemByID("comet_pants", out _));
        Assert.Null(Skins.GetGameItemByID("comet_pants", noError: true));
        Assert.Equal(["ItemManager.GetGameItemByID: items not found (comet_pants)"], run.TakeErrors());
    }

    [Fact]
    public void Built_in_records_can_be_loaded_again()
    {
        using var run = new TestRun();
        for (var time = 0; time < 2; time++) AssetLoader.LoadDataItemAssets("catalogue/chests.json", StoreChestsManager.Instance);

        Assert.Equal(ChestType.Big, StoreChestsManager.Instance.GetGameItemByID("chest_large").Type);
    }
}
