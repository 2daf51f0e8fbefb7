using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests.Data;

public class RoverPartsManagerTests
{
    static RoverPartsManager Parts => RoverPartsManager.Instance;

    [Theory]
    [InlineData(RoverPartProperties.MaxSpeed, 0, false, 20)]
    [InlineData(RoverPartProperties.MaxSpeed, 2, true, 30)]
    [InlineData(RoverPartProperties.Friction, 2, false, 7)]
    [InlineData(RoverPartProperties.Power, 1, true, 0)]
    [InlineData(RoverPartProperties.Power, 2, false, 0)]
    [InlineData(RoverPartProperties.Power, 2, true, 99)]
    public void A_part_can_do_what_its_level_and_its_extra_say(RoverPartProperties property, int level, bool extra, float value)
    {
        using var run = new TestRun(SmallGame.Begin);
        SmallGame.Own("part_wheel", level, extra);

        Assert.Equal(value, Parts.GetCurrentPropertyValue("part_wheel", property));
    }

    [Fact]
    public void A_value_that_is_nowhere_counts_as_zero_and_is_reported()
    {
        using var run = new TestRun(SmallGame.Begin);

        Assert.Equal(0, Parts.GetPropertyValue("part_wheel", RoverPartProperties.Capacity, 0));
        Assert.Equal(0, Parts.GetPropertyValue("part_wheel", RoverPartProperties.Health, 2));
        Assert.Equal(
            [
                "RoverPartsManager.GetPropertyValue: part part_wheel not have property Capacity;",
                "RoverPartsManager.GetPropertyValue: problem of getting Property Health in part part_wheel",
            ],
            run.TakeErrors());
    }

    [Fact]
    public void Properties_are_listed_in_their_order_of_importance()
    {
        using var run = new TestRun(SmallGame.Begin);
        var shown = RoverPartsManager.GetOrderedProperties(Parts.GetProperties("part_wheel", excludeHidden: true));

        Assert.Equal(
            [RoverPartProperties.MaxSpeed, RoverPartProperties.Friction, RoverPartProperties.Health, RoverPartProperties.Mass], shown);
    }

    [Fact]
    public void Modifiers_grow_with_the_level_in_their_own_direction()
    {
        using var run = new TestRun(SmallGame.Begin);
        Assert.Equal(0, Parts.GetCurrentPropertyMultiplierValue("part_engine", RoverPartProperties.Power, out _));

        SmallGame.Own("part_engine", level: 3);

        Assert.Equal(0.16f, Parts.GetCurrentPropertyMultiplierValue("part_engine", RoverPartProperties.Power, out var category), 5);
        Assert.Equal(RoverPartCategories.Wheel, category);
        Assert.Equal(0, Parts.GetCurrentPropertyMultiplierValue("part_engine", RoverPartProperties.Health, out _));
        Assert.Equal([-0.16f, 0.16f], Parts.GetAllPropertyMultipliersValues("part_engine", out _)!.Select(value => MathF.Round(value, 5)));
        Assert.Null(Parts.GetAllPropertyMultipliersValues("part_wheel", out _));
    }

    [Fact]
    public void Prices_and_limits_follow_the_rarity()
    {
        using var run = new TestRun(SmallGame.Begin);

        Assert.Equal((2, 26, 6), (Parts.PartMaxLevel("part_wheel"), Parts.CardsMaxCount("part_wheel"), Parts.PartMaxCount("part_wheel")));
        Assert.Equal(0, Parts.PartMaxCount("part_parcel"));
        Assert.Equal(new CurrencyItem(70, CurrencyTypes.COINS), Parts.GetLevelPrice("part_engine", 1).FirstCurrency);
        Assert.Contains("part_wheel", Assert.Throws<KeyNotFoundException>(() => Parts.GetLevelPrice("part_wheel", 3)).Message);
        Assert.Equal(new(15, CurrencyTypes.COINS), Parts.GetCompensationOverParts(RarityType.Common, 3));
        Assert.Equal(CurrencyItem.ZeroCoins, Parts.GetCompensationOverParts(RarityType.Epic, 3));
    }

    [Fact]
    public void Builders_have_the_tools_that_the_configuration_names()
    {
        using var run = new TestRun(SmallGame.Begin);
        var tools = Parts.GetGameItemByID("part_wheel").NeededMEToolbarComponent;

        Assert.Equal(ModelElementToolbarComponents.Delete | ModelElementToolbarComponents.Rotate, tools);
    }

    [Fact]
    public void A_configured_part_must_exist()
    {
        using var run = new TestRun();
        var config = SubGameConfig.Parse("""{ "parts_config": { "part_hovercraft": {} } }""");

        var error = Assert.Throws<KeyNotFoundException>(() => Parts.ApplyGameConfig(config));
        Assert.Equal("RoverPartsManager.ApplyGameConfig: not found key part_hovercraft", error.Message);
    }
}
