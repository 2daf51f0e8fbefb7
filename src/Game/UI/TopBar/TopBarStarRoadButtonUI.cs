namespace Dunetrekka.Game;

/// <summary>The player's stars on the way to the next reward. While rewards wait, it glows and carries their number.</summary>
public sealed class TopBarStarRoadButtonUI(
    CustomButton button, CurrencySlot stars, Label goal, CustomSliderUI way, Image gift, Image glow, NotificationMark mark) : Component
{
    const float GlowSeconds = 0.8f, FaintestGlow = 0.45f;

    Tween? breath;

    public CustomButton Button => button;

    public CurrencySlot Stars => stars;

    /// <summary>The stars of the last reward that is reached and of the next one; beyond the road's end those of its last stage.</summary>
    public static (int From, int To) StageOf(int stars)
    {
        var nothing = new CompositeResource();
        var (from, to) = (0, 0);
        foreach (var (threshold, reward) in RewardRoadManager.Instance.StarRoadResources)
        {
            if (reward == nothing) continue;
            (from, to) = (to, threshold);
            if (threshold > stars) break;
        }
        return (from, to);
    }

    /// <param name="isProgressOnly">Leaves out what invites to the star road, and lets the pointer through.</param>
    public void SetState(bool isProgressOnly)
    {
        var rewards = CoreData.BasicUserProgress?.StarRoadNotifier;
        var areWaiting = rewards?.TargetsCount > 0;
        button.Object.GetOrAdd<Group>().CatchesPointer = stars.Background.Enabled = gift.Object.Active = !isProgressOnly;
        button.Face = Art.Kit(areWaiting ? "slot_button_new" : "slot_button");
        glow.Object.Active = areWaiting && !isProgressOnly;
        mark.Object.Active = rewards is not null && !isProgressOnly;
        if (rewards is not null) mark.Refresh(rewards);
    }

    /// <summary>Brings goal and bar in line with the number of stars that is shown.</summary>
    public void UpdateData()
    {
        var (from, to) = StageOf(stars.FormattedCount);
        goal.Text = $"/{to}";
        way.MinValue = from;
        way.MaxValue = to;
        way.Value = stars.FormattedCount;
    }

    protected override void OnCreated() => stars.CurrencySlotAnimation!.Completed += UpdateData;

    protected override void OnEnabled()
    {
        UpdateData();
        breath = glow.TweenAlpha(FaintestGlow, GlowSeconds).From(1).Eased(Ease.InOutSine).Looped(yoyo: true).InRealTime();
    }

    protected override void OnDisabled() => breath?.Kill();
}
