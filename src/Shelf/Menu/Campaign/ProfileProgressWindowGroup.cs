namespace Dunetrekka.Game;

/// <summary>A page with the levels of experience in a strip, and a reward above each that follows the first.</summary>
public sealed class ProfileProgressWindowGroup(Rect levels, ExpRewardItemUI[] rewardCollection) : BaseWindowGroup
{
    const float OneLevelItemWidth = 650, AutoScrollRewardOffset = -940;

    int autoScrollRewardId;

    public IReadOnlyList<ExpRewardItemUI> Rewards => rewardCollection;

    /// <summary>How far to scroll for the first reward that wasn't received at the last <see cref="InstanceRewards"/>.</summary>
    public float AutoScrollPosition => AutoScrollRewardOffset + OneLevelItemWidth * (autoScrollRewardId + 1);

    /// <summary>Adds the page, which is closed at first.</summary>
    public static ProfileProgressWindowGroup AddTo(Component parent, int rewardCount)
    {
        const float Margin = 200, TrackLevel = 150;
        var length = OneLevelItemWidth * rewardCount;
        var page = parent.AddRect("Profile").Sized(length + 2 * Margin, 560);
        page.Object.Active = false;
        var track = page.AddRect("Track").Pin(At.BottomLeft, new(Margin, TrackLevel), new(0));
        track.AddImage("Rail", Art.Kit("progress_frame"), SpriteFit.Sliced).Pin(At.Left, new(-18, 0), new(length + 36, 36));
        var levels = track.AddRect("Levels").Pin(At.Center, new(0, -32), new(0)).WithItems(strip => strip.AddLevelMark("Level"));
        ExpRewardItemUI[] rewards =
        [
            .. Enumerable.Range(1, rewardCount).Select(level => track.AddExpReward("Reward").Pin(At.Bottom, new(OneLevelItemWidth * level, 32))),
        ];
        return page.Object.Add(new ProfileProgressWindowGroup(levels, rewards));
    }

    public override void Open()
    {
        int[] expByLevel = [0];
        CollectionInstantiator.Update(levels, expByLevel.Index(),
            (ProgressLevelItemUI cell, (int Index, int Exp) level) => cell.Initialize(level.Index, level.Exp, OneLevelItemWidth * level.Index));
        base.Open();
    }

    public void InstanceRewards() => autoScrollRewardId = rewardCollection.TakeWhile(reward => reward.IsReceived).Count();
}
