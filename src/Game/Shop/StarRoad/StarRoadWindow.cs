using R3;
using RewardSource = Dunetrekka.Game.BaseStarRoadRewardUI.RewardSource;

namespace Dunetrekka.Game;

/// <summary>The rewards for stars, from the bottom up: free ones on the left, those of the star pass on the right.</summary>
public sealed partial class StarRoadWindow : WindowUI
{
    bool wasUnlockCovered;

    public override TopPanel.State TopPanelState =>
        field ??= new() { ShowBackButton = true, OnBackButtonClicked = Close, WindowTitle = InGameText.WINDOW_PROGRESS_HEADER_NEW };

    static UserProgress Progress => CoreData.BasicUserProgress!;

    static RewardRoadManager Road => RewardRoadManager.Instance;

    public static bool HasAnimationIsPlayed() => PlayerPrefsHelper.HasPlayerPrefs(PrefsPresets.StarPassAnimationIsPlayed);

    /// <returns>Whether it was marked before.</returns>
    public static bool MarkAnimationAsPlayed()
    {
        if (HasAnimationIsPlayed()) return true;
        PlayerPrefsHelper.SetPlayerPrefs(PrefsPresets.StarPassAnimationIsPlayed, true);
        return false;
    }

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        Progress.MarkOfferAsShowed(Road.OfferInfo.Id);
        if (!Progress.HasStarPass.CurrentValue) Road.WatchOfferEnd(Road.OfferInfo.End);
        UpdateSlider();
        UpdateStarRoad();
        App.Interface.LayOutNow();
        scroll.VerticalNormalizedPosition = Math.Min(1, Road.BarStage.NextNumber / Math.Max(1f, stages.Count - 1));
        ShowStagesInView();
        UpdateStarPassInfo();
        PlayAnimationStarPass();
        Listen(Progress.HasStarPass.Skip(1), OnStarPassChanged);
    }

    /// <summary>The reward window follows the star pass pop-up at once, and would hide the locks as they open.</summary>
    public override void Minimize(bool withAnimation = false)
    {
        base.Minimize(withAnimation);
        wasUnlockCovered = Progress.HasStarPass.CurrentValue && stages.Exists(stage => stage.Premium.IsLocked);
    }

    public override void Maximize(bool withAnimation = false)
    {
        base.Maximize(withAnimation);
        UpdateStarRoad();
        PlayAnimationStarPass();
    }

    public void UpdateSlider()
    {
        var stars = Progress.CollectedStars.CurrentValue;
        var (reached, next) = Road.CurrentRoadStage;
        fictiveFill.Object.Active = slider.Handle!.Object.Active = stars > 0;
        var between = reached == next ? 0 : Math.Clamp((stars - reached) / (float)(next - reached), 0, 1);
        slider.Value = (stages.Count(stage => stage.Stars <= stars) + between) / stages.Count;
        starsCount.Text = stars.ToString();
    }

    public void UpdateStarRoad()
    {
        var sprites = SpriteHelperUI.Instance;
        RewardSource free = new(Progress.GetStarroadReward, Progress.OpenedStarsRewards, sprites.GetCurrencySpriteMiniPack);
        RewardSource premium = new(Progress.GetStarroadPremReward, Progress.OpenedStarsPremRewards, sprites.GetRewardSprite);
        foreach (var stage in stages)
        {
            stage.Free.UpdateValues(stage.Stars, new(stage.Stars, Road.StarRoadResources[stage.Stars]), free, tooltip);
            stage.Marker.Init(stage.Stars);
            stage.Premium.UpdateValues(stage.Stars, new(stage.Stars, Road.StarRoadResourcesPrem[stage.Stars]), premium, tooltip);
        }
    }

    public void UpdateStarPassInfo()
    {
        var hasPass = Progress.HasStarPass.CurrentValue;
        starPassState.Text = TextPresets.GetLocalization(hasPass ? InGameText.ACTIVATED : InGameText.ACTIVATE);
        starPassState.Paint(hasPass ? Colors.Good : Color.White);
        starPassText.Paint(hasPass ? Colors.Reward : Color.White);
        activate.Body.Get<Image>()!.Color = Color.White.WithAlpha(hasPass ? 0 : 1);
        lightLine.Active = activate.Interactable = !hasPass;
        starPassParticles.Active = starPassInfo.Enabled = hasPass;
    }

    public void PlayAnimationStarPass()
    {
        var hasPass = Progress.HasStarPass.CurrentValue;
        if (hasPass && (!MarkAnimationAsPlayed() || wasUnlockCovered)) stages.ForEach(stage => stage.Premium.AnimateLock());
        else stages.ForEach(stage => stage.Premium.IsLocked = !hasPass);
        wasUnlockCovered = false;
    }

    protected override void InitTextFields()
    {
        starPassText.Text = TextPresets.GetLocalization(InGameText.STAR_PASS);
        freeText.Text = TextPresets.GetLocalization(InGameText.FREE);
    }

    protected override void InitButtons() => Listen(activate.Clicks, OfferStarPass);

    static void OfferStarPass()
    {
        var (id, end) = Road.OfferInfo;
        var product = CoreData.BasicNativeStore.GetPurchaseByBaseID(id)!;
        UIManager.Instance.OpenWindow(UiWindows.PopUpApplyBuyStarPass, new PopUpBuyPackConfig
        {
            ID = product.ID, Header = TextPresets.GetLocalization(InGameText.STAR_PASS), InAppPurchaseDataItem = product, TimerReset = end,
        });
    }

    /// <summary>A postponed payment brings the pass without any window to come back from.</summary>
    void OnStarPassChanged()
    {
        UpdateStarPassInfo();
        if (UIManager.Instance.IsInFront(this)) PlayAnimationStarPass();
    }

    /// <summary>Stages out of sight are switched off, and with them all that moves there.</summary>
    void ShowStagesInView()
    {
        var top = scroll.Content!.AnchoredPosition.Y;
        var bottom = top + scroll.ViewRect.Height;
        for (var i = 0; i < stages.Count; i++)
            stages[i].View.Object.Active = DepthOf(i) + StageHeight > top && DepthOf(i) - StageHeight < bottom;
    }

    sealed record RoadStage(int Stars, StarRoadStageView View, StarRoadMarkerUI Marker, BaseStarRoadRewardUI Free, BaseStarRoadRewardUI Premium);
}
