using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests.Data;

public class CompositeResourceTests
{
    [Theory]
    [InlineData(" r_coins 5 ;; R_Xmas_Bell -3", "COINS 5;XMAS_BELL -3")]
    [InlineData("r_coins 5;r_crystals 1;r_coins 7", "COINS 7;CRYSTALS 1")]
    [InlineData("c_wheel 3;co_wheel 2;cards 12;stars 2", "part_wheel 3;part_wheel 2;cards 12;stars 2")]
    [InlineData("m_l2_m1 7;ps_comet_helm;pp_part_pack_free", "l2_m1 ;comet_helm ;part_pack_free ")]
    [InlineData("c_beam_long 1", "part_beam_long 1")]
    [InlineData("C_wheel 3;r_gold 5;stars 3 4; ;", "")]
    [InlineData("", "")]
    public void Reward_texts_are_read(string text, string content)
    {
        using var run = new TestRun(SmallGame.Begin);
        Assert.Equal(content, CompositeResource.Parse(text, Assert.Fail).ToString());
    }

    [Theory]
    [InlineData("r_coins 0;c_wheel 0", true, 0)]
    [InlineData("r_coins 0;r_crystals 4;r_keycards 2", false, 4)]
    [InlineData("co_wheel 1", false, 0)]
    [InlineData("ps_comet_helm", false, 0)]
    [InlineData("stars 1", false, 0)]
    public void Amounts_of_nothing_do_not_count(string text, bool isEmpty, int amount)
    {
        using var run = new TestRun(SmallGame.Begin);
        var bundle = CompositeResource.Parse(text);

        Assert.Equal((isEmpty, amount), (bundle.IsEmpty, bundle.ResourceAmount));
    }

    [Fact]
    public void Copies_keep_their_things_when_the_bundle_is_emptied_and_can_be_given_anew()
    {
        var bundle = new CompositeResource(
            "chest", new() { [CurrencyTypes.COINS] = 5 }, new() { ["a"] = 1 }, new() { ["b"] = 2 }, ["m"], ["s"], ["p"], 3, 4)
        { Given = true };

        var clone = bundle.Clone();
        var extract = bundle.ExtractResources();
        bundle.ClearResources();

        const string All = "COINS 5;a 1;b 2;m ;s ;p ;cards 3;stars 4";
        Assert.Equal(
            [("asis", All, false), ("chest", All, false), ("asis", "", true)],
            new[] { clone, extract, bundle }.Select(item => (item.ID, item.ToString(), item.Given)));
    }

    [Theory]
    [InlineData("r_coins", "Missing reward amount value for r_coins")]
    [InlineData("r_coins 3-5", "Invalid reward amount (3-5) value for r_coins")]
    [InlineData("stars", "Missing reward amount value for stars")]
    public void An_entry_without_a_proper_amount_is_left_out(string text, string message)
    {
        using var run = new TestRun(SmallGame.Begin);
        var messages = new List<string>();

        Assert.Equal(new(), CompositeResource.Parse(text, messages.Add));
        Assert.Equal([message], messages);
    }

    [Theory]
    [InlineData("c_hovercraft", typeof(KeyNotFoundException))]
    [InlineData("m_l9_m1", typeof(KeyNotFoundException))]
    [InlineData("r_coins many", typeof(FormatException))]
    [InlineData("cards 2-3", typeof(FormatException))]
    public void A_text_that_makes_no_sense_is_refused(string text, Type error)
    {
        using var run = new TestRun(SmallGame.Begin);
        Assert.Throws(error, () => CompositeResource.Parse(text));
    }

    [Fact]
    public void Grants_of_the_online_services_are_taken_over()
    {
        using var run = new TestRun(SmallGame.Begin);
        var granted = CompositeResource.Parse(new Reward
        {
            ID = "chest_small",
            currencies = [new() { ID = "coins", count = 5 }, new() { ID = "doubloons", count = 9 }],
            part_cards = [new() { ID = "part_wheel", count = 3 }],
            missions = ["l2_m1"],
            stars = 2,
        });

        Assert.Equal(("chest_small", CompositeResource.Parse("r_coins 5;c_wheel 3;m_l2_m1;stars 2")), (granted.ID, granted));
        Assert.Equal(("asis", new CompositeResource()), (CompositeResource.Parse(new Reward()).ID, CompositeResource.Parse(new Reward())));
    }

    [Fact]
    public void Bundles_are_added_multiplied_and_compared()
    {
        using var run = new TestRun(SmallGame.Begin);
        var bundle = CompositeResource.Parse("r_coins 5;c_wheel 1;m_l2_m1;cards 2");

        Assert.Equal(CompositeResource.Parse("c_wheel 2;r_coins 10;m_l2_m1;cards 4"), bundle + bundle);
        Assert.Equal((bundle + bundle).GetHashCode(), CompositeResource.Parse("c_wheel 2;r_coins 10;m_l2_m1;cards 4").GetHashCode());
        Assert.Equal(CompositeResource.Parse("r_coins 15;c_wheel 3;cards 6"), bundle * 3);
        Assert.True(bundle * 0 == new CompositeResource() && bundle != null && bundle != bundle * 1);
        Assert.Equal((false, false), (bundle.IsOnlyCurrency, (bundle * 0).IsOnlyCurrency));
        Assert.True(CompositeResource.Parse("r_coins 5").IsOnlyCurrency);
    }

    [Fact]
    public void A_bundle_is_given_once()
    {
        using var run = new TestRun(SmallGame.Begin);
        var progress = CoreData.BasicUserProgress!;
        var bundle = CompositeResource.Parse("r_coins 250;c_beam_long 3;m_l2_m2;ps_comet_helm");

        bundle.Give(updateBar: false);

        Assert.Equal(250, CurrencyManager.BalanceOf(CurrencyTypes.COINS));
        Assert.Equal(3, progress.PartCards.Value["part_beam_long"].Value);
        var part = progress.RoverParts.Value["part_beam_long"];
        Assert.Equal((1, 1, false), (part.Level.Value, part.Count.Value, part.Extra.Value));
        Assert.Equal(["l2_m2"], progress.CompanyMissions.Value.Keys);
        Assert.Equal(["comet_helm"], progress.AvailablePilotSkins.Value);

        var error = Assert.Throws<InvalidOperationException>(() => bundle.Give(updateBar: false));
        Assert.Equal("CompositeResource <COINS 250;part_beam_long 3;l2_m2 ;comet_helm > has already given", error.Message);
        (bundle + new CompositeResource()).Give(updateBar: false);
        Assert.Equal((500, 6), (CurrencyManager.BalanceOf(CurrencyTypes.COINS), progress.PartCards.Value["part_beam_long"].Value));
        Assert.Single(progress.AvailablePilotSkins.Value);
    }

    [Fact]
    public void Nothing_of_a_bundle_is_lost_when_a_part_of_it_is_unknown()
    {
        using var run = new TestRun(SmallGame.Begin);
        var bundle = CompositeResource.Parse(new Reward
        {
            currencies = [new() { ID = "coins", count = 5 }],
            part_cards = [new() { ID = "part_hovercraft", count = 1 }],
        });

        Assert.Throws<KeyNotFoundException>(() => bundle.Give(updateBar: true));
        Assert.Equal((0, false), (CurrencyManager.BalanceOf(CurrencyTypes.COINS), bundle.Given));
    }
}
