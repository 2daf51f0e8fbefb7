using R3;

namespace Dunetrekka.Game;

public static class Buying
{
    /// <summary>Blocks the input until the purchase has ended, and tells the player when it fails.</summary>
    /// <param name="callback">Presents the rewards, which the player has by then; the counters on the screen wait for it.</param>
    public static void Buy(this PurchaseDataItem product, Action<ProfileAndRewardResponse> callback)
    {
        var store = SDKManager.Instance.NativeStore;
        var ui = UIManager.Instance;
        if (store is not { IsInited: true })
        {
            store?.Init(allowIDFA: false);
            ui.ShowTooltip(TextPresets.GetEnumValueLocalization(ServiceText.STORE_NOT_READY));
            return;
        }
        ui.ActivateRootRaycaster(false);
        store.MakeTransaction(product.ID).Subscribe(response =>
        {
            try
            {
                if (response is not null) callback(response);
            }
            catch (Exception error)
            {
                App.Log.Error($"PurchaseDataItem.Buy: {product.ID} can't be presented: {error}");
                CurrencyManager.SyncAllCurrencyBarBalance();
            }
            ui.ActivateRootRaycaster(true);
        });
    }
}
