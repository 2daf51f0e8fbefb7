using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests.Data;

public class CampaignMapTests
{
    static GameLocationsManager Locations => GameLocationsManager.Instance;

    [Theory]
    [InlineData("l1_m1", "l1_m1", "l1_m1")]
    [InlineData("l1_m1", "l1_m2", "l1_m1 l1_m2")]
    [InlineData("l1_m2", "l1_m2", "l1_m1 l1_m2")]
    [InlineData("l1_m2", "l2_m2", "l1_m1 l1_m2 l2_m2")]
    [InlineData("l2_m1", "l2_m1", "l1_m1 l2_m2 l2_m1")]
    public void The_next_mission_may_lie_on_the_next_planet_but_is_never_locked(string mission, string next, string open)
    {
        using var run = new TestRun(SmallGame.Begin);
        foreach (var opened in open.Split(' ')) SmallGame.Open(opened);

        Assert.Equal(next, Locations.GetNextMission(mission).ID);
    }

    [Theory]
    [InlineData("l1_m2", true, false, false)]
    [InlineData("l1_d1", false, true, false)]
    [InlineData("l2_el", false, false, true)]
    [InlineData("l9_m1", false, false, false)]
    public void A_mission_is_of_one_kind_if_a_planet_has_it(string id, bool isCampaign, bool isDelivery, bool isFarming)
    {
        using var run = new TestRun(SmallGame.Begin);
        foreach (var added in new[] { "l1_d1", "l9_m1" }) GameMissionsManager.Instance.AddGameItem(new() { ID = added });

        var mission = GameMissionsManager.Instance.AllGameMissions[id];

        Assert.Equal((isCampaign, isDelivery, isFarming), (mission.IsCampaignMission(), mission.IsDeliveryMission(), mission.IsFarmingMission()));
    }

    [Fact]
    public void Every_planet_but_the_first_has_one_before_it()
    {
        using var run = new TestRun(SmallGame.Begin);

        Assert.Equal([null, "l1"], Locations.GetAllSortedLocations().Take(2).Select(planet => planet.GetPrevLocation()?.ID));
    }

    [Theory]
    [InlineData("l2_m1", "l2", 2)]
    [InlineData("l2_el", "l2", 0)]
    [InlineData("l2_m9", null, 0)]
    public void A_mission_has_a_planet_and_a_number_there(string mission, string? planet, int number)
    {
        using var run = new TestRun(SmallGame.Begin);

        Assert.Equal(planet, Locations.GetLocationByMissionID(mission)?.ID);
        Assert.Equal(number, Locations.GetPositionInLocation(mission));
    }

    [Theory]
    [InlineData("l2_m2", 72, 10)]
    [InlineData("l2_m2", 79, 2)]
    [InlineData("l2_m2", 80, 0)]
    [InlineData("l1_m1", 0, 0)]
    public void Damage_to_the_cargo_is_rounded_up_to_whole_percent(string mission, int healthLeft, int percent)
    {
        using var run = new TestRun(SmallGame.Begin);
        Assert.Equal(percent, GameMissionsManager.Instance.GetGameItemByID(mission).GetPackagesDamage(healthLeft));
    }

    [Fact]
    public void Missions_and_tournaments_have_their_rewards()
    {
        using var run = new TestRun(SmallGame.Begin);
        var mission = GameMissionsManager.Instance.GetGameItemByID("l2_m2");

        Assert.Equal(["COINS 5", ""], mission.OneTimeRewards.Select(reward => reward.Guaranteed.ToString()));
        Assert.Equal(["", "COINS 6"], mission.OneTimeRewards.Select(reward => reward.ExtraAd.ToString()));
        Assert.Equal([1, 10], Locations.GetGameItemByID("l1").FarmingRewards.Keys);
        Assert.Empty(Locations.GetGameItemByID("l2").FarmingRewards);
    }

    [Fact]
    public void A_mission_needs_the_health_of_all_its_packages()
    {
        using var run = new TestRun(SmallGame.Begin);
        Assert.Equal(80, GameMissionsManager.Instance.GetGameItemByID("l2_m2").GetMissionPackagesTotalHP());
    }
}
