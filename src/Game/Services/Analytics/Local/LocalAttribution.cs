namespace Dunetrekka.Game;

/// <summary>Knows of no campaign: whoever plays has come by themselves.</summary>
sealed class LocalAttribution : IAttributionService
{
    AttributionCallbacks? callbacks;
    string appID = "";

    public string CallbackObjectName => "AttributionCallbacks";
    public string CustomerUserId { private get; set; } = "";

    public void Start(string devKey, string appID, AttributionCallbacks callbacks)
    {
        this.appID = appID;
        this.callbacks = callbacks;
    }

    public void StartTracking()
    {
        Send("Start", ("AppID", appID), ("CustomerUserId", CustomerUserId));
        callbacks?.OnConversionData(ServiceFaults.Current.Conversion switch
        {
            ConversionKind.Campaign => """{"af_status":"Non-organic","campaign":7,"adset":"Dunes","adgroup":"Wheels"}""",
            ConversionKind.Broken => """{"af_status":""",
            ConversionKind.Empty => "",
            _ => """{"af_status":"Organic"}""",
        });
    }

    public void Send(string name, params (string Key, object Value)[] values) => EventLog.Instance.Write("attribution", name, values);
}
