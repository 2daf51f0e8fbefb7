using System.ComponentModel.DataAnnotations;

namespace Dunetrekka.Game;

/// <summary>The practice store, the practice ads and the record of play.</summary>
partial class DebugOptions
{
    const string OutsideServices = "Outside services";

    [Display(GroupName = "Service faults")]
    public ServiceFaults ServiceFaults => ServiceFaults.Current;

    [Display(GroupName = OutsideServices)]
    public string[] LastEvents => EventLog.Instance.LastLines;

    [Display(GroupName = OutsideServices)]
    public void ShowInterstitial() => SDKManager.Instance.QuorMediator?.ShowInterstitial(AdsPlacements.None);

    [Display(GroupName = OutsideServices)]
    public void PayDeferredPurchases()
    {
        if (SDKManager.Instance.NativeStore is { IsInited: true, Billing: PracticeStore store }) store.PayDeferred();
    }

    /// <summary>Loads the game anew with wrappers that haven't started, so that the faults of a start can strike.</summary>
    [Display(GroupName = Faults)]
    public void RestartServices()
    {
        SDKManager.Instance.Object.DestroyNow();
        GameManager.Instance.ReloadGame();
    }
}
