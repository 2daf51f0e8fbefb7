using System.Globalization;

namespace Dunetrekka.Game;

public sealed class AttributionSDK(IAttributionService service) : BaseSDK, IAnalyticsSDK
{
    public override void Init(bool allowIDFA)
    {
        Object.Name = service.CallbackObjectName;
        service.Start(SDKSettings.Current.DevKey, CoreData.PACKAGE_NAME, Object.Add<AttributionCallbacks>());
        service.CustomerUserId = CoreData.BasicUserProfile?.UserId ?? "";
        service.StartTracking();
        InitSDKComplete();
    }

    public void TrackIAP(string purchaseID, float floatPrice, string currencyCode, int coins, int crystals) => service.Send(
        "af_purchase", ("af_content_id", purchaseID), ("af_content_type", "store"),
        ("af_revenue", floatPrice.ToString(CultureInfo.InvariantCulture)), ("af_currency", currencyCode));
}
