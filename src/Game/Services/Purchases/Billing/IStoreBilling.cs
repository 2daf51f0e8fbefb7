namespace Dunetrekka.Game;

/// <summary>A store, before it has started.</summary>
public interface IStoreBilling
{
    Task StartServices(string environment);

    /// <summary>The listener hears whether it has worked, and then of every purchase that is still open.</summary>
    void Start(IStoreListener listener, StoreModule module, IReadOnlyList<StoreProduct> products);
}

public enum StoreModule { GooglePlay, AppleAppStore }
