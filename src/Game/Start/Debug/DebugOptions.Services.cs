using System.ComponentModel.DataAnnotations;

namespace Dunetrekka.Game;

/// <summary>Ads, support, and how the game tells of trouble.</summary>
partial class DebugOptions
{
    const string Service = "Service";

    /// <summary>Sends every request to where nobody answers.</summary>
    [Display(GroupName = Service)]
    public bool CheckTimeout { get => GraphQL.CheckTimeout; set => GraphQL.CheckTimeout = value; }

    /// <summary>A coin rings while Q is held.</summary>
    [Display(GroupName = Service)]
    public bool TestSoundKey { get; set; }

    public CrashKind PressType { get; set; }

    [Display(GroupName = Service)]
    public void ADS() => SDKManager.Instance.QuorMediator?.ShowRewardedVideo(AdsPlacements.dtk2_rewarded_2xcoins_levelend);

    [Display(GroupName = Service)]
    public Task? DoubleCoins10() => Progress?.AdGetDoubleCurrencies([new(10, CurrencyTypes.COINS)]);

    [Display(GroupName = Service)]
    public Task? ExtraAdReward() =>
        Progress?.AdGetFinishExtraReward("l1_m1", ExtraAdRewardType.FirstWinReward | ExtraAdRewardType.ThreeStarsReward);

    [Display(GroupName = Service)]
    public void PartPacksReward() => Progress?.GetPartPacksReward(["part_pack_basic"]);

    [Display(GroupName = Service)]
    public void ShowFAQ() => SDKManager.Instance.Get<SupportChatSDK>()?.ShowFAQ();

    [Display(GroupName = Service)]
    public void ShowConversation() => SDKManager.Instance.Get<SupportChatSDK>()?.ShowConversation();

    [Display(GroupName = Service)]
    public void ShowRateMeWindow() => RateMeWindow.AskToRateWindow();

    [Display(GroupName = "Dlya Velmora")]
    public Task FailAlertShow() => Backend.MockFatalError("Test fatal error!", "Test fatal error details!");

    public void DO_NOT_PRESS()
    {
        if (PressType == CrashKind.Abort) Environment.FailFast("Test crash");
        // Within a frame it would only be logged.
        new Thread(static () => throw new InvalidOperationException("Test crash")).Start();
    }
}

/// <summary>How the program can be made to break down.</summary>
public enum CrashKind { UnhandledException, Abort }
