namespace Dunetrekka.Game.Tests.Data;

public class RewardRoadManagerTests
{
    static RewardRoadManager Road => RewardRoadManager.Instance;

    [Theory]
    [InlineData(3, 0, 5)]
    [InlineData(12, 10, 20)]
    [InlineData(25, 20, 20)]
    public void Stars_lead_from_stage_to_stage(int stars, int reached, int next)
    {
        using var run = new TestRun(SmallGame.Begin);
        SmallGame.WinStars(stars);

        Assert.Equal((reached, next), Road.CurrentRoadStage);
    }

    [Fact]
    public void A_stage_is_passed_when_everything_there_was_collected()
    {
        using var run = new TestRun(SmallGame.Begin);
        var progress = CoreData.BasicUserProgress!;
        SmallGame.WinStars(20);
        Assert.Equal((0, 5, -1, 0), Road.BarStage);

        progress.OpenedStarsRewards.Value.Add(5);
        Assert.Equal((5, 10, 0, 1), Road.BarStage);
        Assert.False(Road.IsAnyRoverPartClaimed);

        progress.OpenedStarsRewards.Value.AddRange([10, 20]);
        Assert.Equal((20, 5, 2, 3), Road.BarStage);
        Assert.True(Road.IsAnyRoverPartClaimed);

        progress.UpdateAllInApps(["com.quorvale.dtk2.gplay.prem_starroad_1"]);
        progress.OpenedStarsPremRewards.Value.Add(5);
        Assert.Equal((5, 10, 0, 1), Road.BarStage);
    }

    [Fact]
    public void The_star_pass_comes_with_an_extra_for_two_days()
    {
        using var run = new TestRun(SmallGame.Begin);
        var now = TimeManager.Instance.RealUtcTime;
        Assert.Equal(("prem_starroad_2", now.AddHours(48)), Road.OfferInfo);

        var shown = CoreData.BasicUserProgress!.ShownOffers.Value;
        shown["prem_starroad_2"] = now.AddHours(-47);
        Assert.Equal(("prem_starroad_2", now.AddHours(1)), Road.OfferInfo);
        Assert.True(Road.ExtraBonusStarPass.Value);

        shown["prem_starroad_2"] = now.AddHours(-48);
        Assert.Equal(("prem_starroad_1", DateTime.UnixEpoch), Road.OfferInfo);
        Assert.False(Road.ExtraBonusStarPass.Value);
    }
}
