namespace Dunetrekka.Game.Tests.Data;

public class CardsManagerTests
{
    [Fact]
    public void Cards_that_no_level_has_used_are_free()
    {
        using var run = new TestRun(SmallGame.Begin);
        SmallGame.Own("part_wheel", level: 2);
        Assert.Equal((0, 20), (CardsManager.GetFreeCardsHas("part_wheel"), CardsManager.GetNeededCardsCount("part_wheel", 20)));

        CoreData.BasicUserProgress!.PartCards.Value["part_wheel"] = new(31);
        Assert.Equal((5, 15), (CardsManager.GetFreeCardsHas("part_wheel"), CardsManager.GetNeededCardsCount("part_wheel", 20)));
    }
}
