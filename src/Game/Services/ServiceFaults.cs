using System.ComponentModel.DataAnnotations;
using System.Diagnostics;

namespace Dunetrekka.Game;

/// <summary>What goes wrong on purpose in the services on this computer. Each fault lasts until it is taken back.</summary>
public sealed class ServiceFaults
{
    static readonly PerRun<ServiceFaults> current = new(() => new());

    public static ServiceFaults Current => current.Value;

    public StoreStartFault StoreStart { get; set; }

    [Range(0f, 60)]
    public float SecondsToStartStore { get; set; }

    public PurchaseFault Purchase { get; set; }
    public PurchaseStep EndProcessAt { get; set; }

    public bool AdNetworkNeverStarts { get; set; }
    public bool NoAdReady { get; set; }

    /// <summary>Showing an ad fails with this code, unless it is 0.</summary>
    [Range(0, 9999)]
    public int AdErrorCode { get; set; }

    /// <summary>The reward is reported so long after the close; at 0 it comes before.</summary>
    [Range(0f, 10)]
    public float SecondsToLateReward { get; set; }

    public bool AnalyticsThrow { get; set; }
    public bool EventsCantBeWritten { get; set; }
    public ConversionKind Conversion { get; set; }
    public bool SocialNetworkFails { get; set; }
    public bool CrashDependenciesMissing { get; set; }

    public bool SupportIsMissing { get; set; }
    public bool SupportCantSave { get; set; }

    public bool ReviewRequestFails { get; set; }

    public bool RemindersComeSoon { get; set; }
    public bool NoNotifier { get; set; }

    /// <summary>How the process ends at <see cref="EndProcessAt"/>; a test can't have its own killed.</summary>
    public Action EndProcess { get; set; } = Process.GetCurrentProcess().Kill;
}

public enum StoreStartFault { None, ServicesFail, PurchasingUnavailable, NoProductsAvailable, AppNotKnown, FirstProductUnavailable }

public enum PurchaseFault { None, Declined, Deferred, EmptyReceipt, UnreadableReceipt, WrongSignature, DeliveredTwice }

/// <summary>How far a purchase has come. The player has ordered it with a click on the store's Buy.</summary>
public enum PurchaseStep { None, Ordered, Paid, Credited, Confirmed }

/// <summary>What the attribution service says of how the player came by the game.</summary>
public enum ConversionKind { Organic, Campaign, Broken, Empty }
