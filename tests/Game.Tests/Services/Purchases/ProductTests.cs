using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests;

public class ProductTests
{
    [Theory]
    [InlineData("$4.99", 2, "$9.98")]
    [InlineData("$4.99", 3, "$14.97")]
    [InlineData("4,99 €", 2, "9.98 €")]
    [InlineData("US$4.99", 2, "US$9.98")]
    [InlineData("4.99", 1, "4.99")]
    public void The_price_before_a_sale_is_written_like_the_stores(string price, int sale, string expected) =>
        Assert.Equal(expected, new PurchaseDataItem { FormattedPrice = price, FloatPrice = 4.99f }.GetFalsePrice(sale));

    [Fact]
    public void The_catalogue_goes_by_full_ids_and_the_configuration_by_base_ids()
    {
        using var run = new TestRun();
        var store = new NativeStoreData();
        var config = new SubGameConfig();
        foreach (var id in new[] { "com.quorvale.dtk2.gplay.a", "b", "c" }) store.AddNewPurchase(new() { ID = id, LabelTag = "value" });
        store.AddNewPurchase(new() { ID = "a" });
        config.NativeStore["c"] = new() { Label = "" };
        config.NativeStore["b"] = new() { Label = "other" };
        config.NativeStore["a"] = new();

        store.ApplyGameConfig(config);

        Assert.Equal([("a", 2f, "value"), ("b", 1, "value"), ("c", 0, "")],
            store.GetAllPurchases().Select(one => (one.Title, one.SortPosition, one.LabelTag)));
        Assert.Same(store.GetPurchaseByBaseID("b"), store.GetPurchaseByType("com.quorvale.dtk2.gplay.b"));
        Assert.Null(store.GetPurchaseByType("b"));
    }
}
