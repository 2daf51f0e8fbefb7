namespace Dunetrekka.Game.Tests.Data;

public class PartPacksManagerTests
{
    static PartPacksManager Packs => PartPacksManager.Instance;

    [Fact]
    public void Special_packs_are_offered_while_they_hold_something_new()
    {
        using var run = new TestRun(SmallGame.Begin);
        SmallGame.Own("part_wheel", level: 0);
        Assert.False(Packs.IsAvailable("part_pack_speed"));

        SmallGame.Open("l2_m2");

        Assert.True(Packs.IsAvailable("part_pack_speed"));
        Assert.False(Packs.IsAvailable("part_pack_tiny"));
        SmallGame.Own("part_engine", level: 0);
        Assert.False(Packs.IsAvailable("part_pack_speed"));
        Assert.False(Packs.IsAvailable("part_pack_unknown"));
    }

    [Fact]
    public void Offers_end_in_time_unless_they_are_for_ever()
    {
        using var run = new TestRun(SmallGame.Begin);
        var offers = CoreData.BasicUserProgress!.AvailablePartPacks.Value;
        offers["part_pack_free"] = DateTime.UnixEpoch;
        offers["part_pack_starter"] = TimeManager.Instance.RealUtcTime.AddHours(1);

        Assert.Equal(["part_pack_free"], Packs.GetAvailableIAPorNotOffers(isIap: false).Keys);
        Assert.Equal(["part_pack_starter"], Packs.GetAvailableIAPorNotOffers(isIap: true).Keys);
        Assert.Equal("starter", Packs.GetIAPIdByPack("part_pack_starter"));
        Assert.Throws<ArgumentException>(() => Packs.GetIAPIdByPack("part_pack_free"));

        run.Host.Wind(TimeSpan.FromHours(2));
        run.Host.Step();
        Assert.Equal(["part_pack_free"], Packs.GetAvailableOffers().Keys);
    }
}
