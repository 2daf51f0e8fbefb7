namespace Dunetrekka.Game;

public static partial class Backend
{
    const string Bought = $$"""
        rewards {{Rewards}}
        profile { inapps wallet { ID count } }
        """;

    const string WatchedAd = $$"""
        rewards {{Rewards}}
        profile { wallet { ID count } ad_counter }
        """;

    public static Task<ProfileAndRewardResponse?> ProfileExchangeCurrency(string packId) => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          ProfileAndRewardResponse: profile_exchange_currency(ID: {{id}}, pack_id: {{Text(packId)}}) {
            rewards {{Rewards}}
            profile { wallet { ID count } }
          }
        }
        """);

    public static Task<ProfileRequest?> ProfileAdFinishCampaign() => Ask<ProfileRequest>(id => $$"""
        mutation { Profile: profile_ad_finish_campaign(ID: {{id}}) { ad_counter wallet { ID count } } }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileAdGetDoubleCurrencies(IEnumerable<CurrencyItem> currencies) =>
        Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          profileAndRewardResponse: profile_ad_get_double_currencies(ID: {{id}}, currencies: {{GetCurrenciesJSON(currencies)}}) {
            {{WatchedAd}}
          }
        }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileAdGetFinishExtraReward(string missionID, ExtraAdRewardType adRewardType) =>
        Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          profileAndRewardResponse: profile_ad_get_finish_extra_reward(
            ID: {{id}}, mission_id: {{Text(missionID)}}, reward_type: {{(int)adRewardType}}
          ) {
            {{WatchedAd}}
          }
        }
        """);

    /// <param name="receiptJson">The purchase data, exactly as it was signed.</param>
    public static Task<ProfileAndRewardResponse?> ProfileIapAndroid(string receiptJson, string receiptSignature) =>
        Ask<ProfileAndRewardResponse>(id => $$"""
        mutation {
          ProfileAndRewardResponse: profile_iap_android(
            ID: {{id}}, receipt_json: {{Json(receiptJson)}}, receipt_signature: {{Text(receiptSignature)}}
          ) {
            {{Bought}}
          }
        }
        """);

    public static Task<ProfileAndRewardResponse?> ProfileIapIos(string receipt) => Ask<ProfileAndRewardResponse>(id => $$"""
        mutation { ProfileAndRewardResponse: profile_iap_ios(ID: {{id}}, receipt: {{Text(receipt)}}) { {{Bought}} } }
        """);
}
