using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The summary: all rewards as cards, one shortly after the other.</summary>
public sealed class UIRewardWindowAllRewardsAnimation : Component
{
    const float ItemSequenceDelay = 0.12f;
    const int MadeInAdvance = 5;
    static readonly Vector2 Room = new(1800, 900);

    readonly UIPool pool = new();
    readonly List<UIRewardWindowItemAnimation> items = [];
    Sign title = null!;
    Rect cards = null!;

    public IReadOnlyList<UIRewardWindowItemAnimation> Items => items;

    /// <param name="header">Without one it says "Your rewards".</param>
    public Sequence AllRewardsSequence(IReadOnlyList<object> rewards, string header)
    {
        title.Text = header != "" ? header : TextPresets.GetLocalization(InGameText.YOUR_REWARDS);
        var summary = RevealSteps.Text.Scaling(title);
        foreach (var (index, reward) in rewards.Index())
        {
            var item = pool.GetPoolObject<UIRewardWindowItemAnimation>();
            item.Object.Active = true;
            item.Object.MoveToLast();
            items.Add(item);
            if (item.GetSequence(reward) is { } entry) summary.Insert(ItemSequenceDelay * index, entry.WithSound(AudioClipsEnum.UIItemShow));
        }
        CardSpread.Arrange(cards, items, Room);
        return summary;
    }

    public void ResetAnimation()
    {
        Release();
        Object.Active = false;
    }

    protected override void OnCreated()
    {
        title = this.AddRibbon("Header", "").Pin(At.Center, new(0, 530), new(1000, 104));
        cards = this.AddRect("Cards").Pin(At.Center, new(0, -20));
        pool.AddPool(cards.AddPrototype(at => at.AddSmallRewardView("Reward")), MadeInAdvance);
    }

    protected override void OnDisabled() => Release();

    void Release()
    {
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            item.Object.Active = false;
            pool.ReleasePoolObject(ref item);
        }
        items.Clear();
    }
}
