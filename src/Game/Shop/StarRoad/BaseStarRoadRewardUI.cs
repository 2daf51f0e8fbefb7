using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>What a stage of the star road gives in one of its rows. A click collects it.</summary>
public abstract class BaseStarRoadRewardUI(StarRoadCellFace face) : Component
{
    const float BorderAcrossSeconds = 5, BorderStretch = 21, ClaimedAlpha = 0.5f;
    const float LockShrinkSeconds = 0.3f, LockShrunk = 0.7f, LockJumpSeconds = 0.7f, LockJump = 80, LockGrown = 1.5f;
    const float LockFadeAt = 0.4f, LockFadeSeconds = 0.3f;

    Rect? tooltip;
    bool isRequestingReward;
    IDisposable? buttonSubscriber;
    Sequence? animatedBorder, animatedLock;

    public int StarCount { get; private set; }

    /// <summary>None until the cell is bound to its stage.</summary>
    public RewardSource? Source { get; private set; }

    /// <summary>Whether it waits for the star pass.</summary>
    public bool IsLocked
    {
        get;
        set
        {
            field = value;
            face.Lock?.Object.Active = value;
            UpdateState();
        }
    }

    protected bool HasEnoughStars => CoreData.BasicUserProgress!.CollectedStars.CurrentValue >= StarCount;

    protected bool IsReady => !IsClaimed && HasEnoughStars && !IsLocked;

    bool IsClaimed => Source!.OpenedRewards.Value.Contains(StarCount);

    /// <param name="tooltip">Where missing stars are told.</param>
    public void UpdateValues(int starCount, KeyValuePair<int, CompositeResource> reward, RewardSource source, Rect tooltip)
    {
        StarCount = starCount;
        Source = source;
        this.tooltip = tooltip;
        face.Button.SetLocked(!HasEnoughStars);
        face.ShowOutfit(reward.Value);
        InternalUpdateValues(starCount, reward, source);
        UpdateState();
    }

    /// <summary>Lets the lock spring open. Out of sight it is open at once.</summary>
    public void AnimateLock()
    {
        RoverTweenExtensions.KillAndNull(ref animatedLock, isComplete: true);
        if (!IsRunning || face.Lock is not { } padlock)
        {
            IsLocked = false;
            return;
        }
        IsLocked = true;
        var rest = padlock.Rect.AnchoredPosition;
        animatedLock = new Sequence()
            .Append(padlock.Object.TweenScale(LockShrunk, LockShrinkSeconds).Eased(Ease.InBack))
            .Append(padlock.Rect.TweenAnchoredY(rest.Y + LockJump, LockJumpSeconds).Eased(Ease.InOutBack))
            .Join(padlock.Object.TweenScale(LockGrown, LockJumpSeconds).Eased(Ease.OutBack))
            .Insert(LockFadeAt, padlock.TweenAlpha(0, LockFadeSeconds).Eased(Ease.InSine))
            .OnComplete(() =>
            {
                padlock.Rect.AnchoredPosition = rest;
                padlock.Object.LocalScale = Vector2.One;
                padlock.Color = Color.White;
                animatedLock = null;
                IsLocked = false;
            })
            .InRealTime();
    }

    protected abstract void InternalUpdateValues(int starCount, KeyValuePair<int, CompositeResource> reward, RewardSource source);

    protected abstract void InternalSetElementState(bool isGiven);

    protected void LogMissingRecord() =>
        App.Log.Error($"{GetType().Name}.{nameof(InternalUpdateValues)}:: can't find DataItem for stars: {StarCount}");

    protected override void OnEnabled()
    {
        buttonSubscriber = face.Button.Clicks.Subscribe(_ => OnClick());
        RestartBorder();
    }

    protected override void OnDisabled()
    {
        buttonSubscriber?.Dispose();
        RoverTweenExtensions.KillAndNull(ref animatedLock, isComplete: true);
        RoverTweenExtensions.KillAndNull(ref animatedBorder);
    }

    static void OpenRewardWindow(List<CompositeResource> chests, ChestType type)
    {
        var config = new ChestsRewardWindowConfig { OpenedFromUIWindow = UiWindows.StarRoad };
        config.SetChestsData(chests, type);
        UIManager.Instance.OpenWindow(UiWindows.RewardWindow, config, force: true);
    }

    void UpdateState()
    {
        if (Source is null) return;
        face.Background.Sprite = IsReady ? face.ReadyBackground : face.MainBackground;
        face.Content.Alpha = IsClaimed ? ClaimedAlpha : 1;
        face.ReadyShine.Active = IsReady;
        face.Checkmark.Object.Active = IsClaimed;
        face.Button.Interactable = face.Border.Object.Parent!.Active = !IsClaimed;
        RestartBorder();
        InternalSetElementState(IsClaimed);
    }

    /// <summary>The light runs clockwise from the upper left corner, at one speed on all sides.</summary>
    void RestartBorder()
    {
        RoverTweenExtensions.KillAndNull(ref animatedBorder);
        if (!IsRunning || Source is null || IsClaimed) return;
        var light = face.Border;
        var size = light.Object.Parent!.Rect!.Size;
        Vector2[] corners = [At.TopLeft, At.TopRight, At.BottomRight, At.BottomLeft];
        animatedBorder = new();
        for (var side = 0; side < corners.Length; side++)
        {
            var (from, to) = (corners[side], corners[(side + 1) % corners.Length]);
            var angle = -90 * side;
            var seconds = BorderAcrossSeconds * size[side % 2] / size.X;
            animatedBorder.Append(Tween.Value(0f, 1, seconds, share =>
            {
                light.AnchoredPosition = (Vector2.Lerp(from, to, share) - At.Center) * size;
                light.Object.LocalRotation = angle;
                light.Object.LocalScale = new(float.Lerp(BorderStretch, 1, Math.Abs(2 * share - 1)), 1);
            }).Eased(Ease.Linear));
        }
        animatedBorder.Looped().InRealTime();
    }

    void OnClick()
    {
        if (IsLocked || isRequestingReward) return;
        if (HasEnoughStars) Claim();
        else UIManager.Instance.ShowTooltip(TextPresets.GetLocalization(InGameText.NOT_ENOUGH_STARS, StarCount), tooltip!.WorldCenter);
    }

    async void Claim()
    {
        isRequestingReward = true;
        face.Button.SetLocked(true);
        using (UIManager.Instance.BlockScreen())
        {
            var claim = await Source!.GetStarRoadReward(StarCount);
            var packs = claim.Rewards.SelectMany(reward => reward.PartPacks).ToList();
            if (packs.Count > 0 && this.IsAlive()) claim = await CoreData.BasicUserProgress!.GetPartPacksReward(packs);
            if (!this.IsAlive()) return;

            if (!claim.IsGranted) claim.TellIfRefused(tooltip!.WorldCenter);
            else if (packs.Count > 0) OpenRewardWindow(claim.Rewards, ChestRewardUIAdapter.GetTypeFromID(packs[0]));
            else if (claim.Sum.IsOnlyCurrency) OpenRewardWindow([claim.Sum], ChestType.AsIs);
            else RewardPresenter.Reveal([claim.Sum], window: claim.Sum.IsLocation ? UiWindows.SingleItemOffer : UiWindows.RewardWindow);
        }
        isRequestingReward = false;
        face.Button.SetLocked(!HasEnoughStars);
        UpdateState();
    }

    /// <summary>What the cells of one row have in common.</summary>
    /// <param name="OpenedRewards">The star counts of the stages that were collected.</param>
    public sealed record RewardSource(
        Func<int, Task<ClaimResult>> GetStarRoadReward, ReactiveProperty<List<int>> OpenedRewards, Func<CurrencyTypes, Sprite?> GetSprite);
}
