using R3;

namespace Dunetrekka.Game;

public sealed partial class UserProgress
{
    /// <summary>Gives what the online services have granted.</summary>
    /// <param name="updateBar">Whether the counters on the screen follow at once.</param>
    public void ApplyProfileAndResponseReward(ProfileAndRewardResponse response, bool updateBar)
    {
        foreach (var reward in response.profileAndRewardResponse.rewards)
        {
            CompositeResource.Parse(reward).Give(updateBar);
            comparisons.Outdate();
        }
    }

    /// <summary>Logs where the services' balances differ from the player's, as soon as no request is on its way.</summary>
    /// <param name="methodName">The operation that brought them.</param>
    public void CheckWalletClientServerDesync(string methodName, List<SubclassCurrency>? wallet) => comparisons.Add(nameof(wallet),
        from item in wallet ?? []
        let currency = CurrencyOf(item)
        where currency != null
        let balance = CurrencyManager.BalanceOf(currency.Value)
        where balance != item.count
        select $"{methodName} desync wallet: {currency}: client = {balance}, server = {item.count}");

    void CheckPartCardsClientServerDesync(string methodName, List<SubclassCardInfo>? part_cards) => comparisons.Add(nameof(part_cards),
        from item in part_cards ?? []
        let cards = PartCards.Value.GetValueOrDefault(item.ID)
        where cards != null && cards.Value != item.count
        select $"{methodName} desync part_cards: {item.ID}: client = {cards.Value}, server = {item.count}");

    void CheckRoverPartsClientServerDesync(string methodName, List<SubclassPartInfo>? rover_parts)
    {
        comparisons.Add(nameof(rover_parts), (rover_parts ?? []).SelectMany(Differences));

        IEnumerable<string> Differences(SubclassPartInfo item)
        {
            if (GetRoverPartProgressByID(item.ID) is not { } part) yield break;
            if (part.Level.Value != item.level)
                yield return $"{methodName} desync rover_parts: {item.ID} level: client = {part.Level.Value}, server = {item.level}";
            if (part.Count.Value != item.count)
                yield return $"{methodName} desync rover_parts: {item.ID} count: client = {part.Count.Value}, server = {item.count}";
        }
    }

    void CheckMissionsClientServerDesync(string methodName, List<SubclassMissionProgress>? company_missions)
    {
        comparisons.Add(nameof(company_missions), Differences());

        IEnumerable<string> Differences()
        {
            var (client, server) = (CompanyMissions.Value.Count, company_missions?.Count ?? 0);
            if (client != server) yield return $"{methodName} desync company_missions count: client = {client}, server = {server}";
        }
    }

    /// <summary>
    /// Makes a request's answer a stream, whose subscribers hear of it after the progress has dealt with it. When the request fails
    /// or its session ends, the stream ends without an answer.
    /// </summary>
    internal static Observable<T> Answer<T>(Task<T?> request, Action<T> apply) where T : class
    {
        var answer = request.ToStream().Where(result => result != null).Select(result => result!);
        answer.Subscribe(apply);
        return answer;
    }
}
