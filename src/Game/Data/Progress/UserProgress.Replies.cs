using R3;

namespace Dunetrekka.Game;

public sealed partial class UserProgress
{
    /// <summary>Gives what the online services have granted.</summary>
    /// <param name="updateBar">Whether the counters on the screen follow at once.</param>
    public void ApplyProfileAndResponseReward(ProfileAndRewardResponse response, bool updateBar)
    {
        foreach (var reward in response.profileAndRewardResponse.rewards) CompositeResource.Parse(reward).Give(updateBar);
    }

    /// <summary>
    /// Logs where the services' balances differ from the player's. When several operations are on their way, the last answer counts.
    /// </summary>
    /// <param name="methodName">The operation that brought them.</param>
    public void CheckWalletClientServerDesync(string methodName, List<SubclassCurrency>? wallet)
    {
        foreach (var item in wallet ?? [])
            if (CurrencyOf(item) is { } currency && CurrencyManager.BalanceOf(currency) is var balance && balance != item.count)
                Warn($"{methodName} desync wallet: {currency}: client = {balance}, server = {item.count}");
    }

    void CheckPartCardsClientServerDesync(string methodName, List<SubclassCardInfo>? part_cards)
    {
        foreach (var item in part_cards ?? [])
            if (PartCards.Value.TryGetValue(item.ID, out var cards) && cards.Value != item.count)
                Warn($"{methodName} desync part_cards: {item.ID}: client = {cards.Value}, server = {item.count}");
    }

    void CheckRoverPartsClientServerDesync(string methodName, List<SubclassPartInfo>? rover_parts)
    {
        foreach (var item in rover_parts ?? [])
        {
            if (GetRoverPartProgressByID(item.ID) is not { } part) continue;
            if (part.Level.Value != item.level)
                Warn($"{methodName} desync rover_parts: {item.ID} level: client = {part.Level.Value}, server = {item.level}");
            if (part.Count.Value != item.count)
                Warn($"{methodName} desync rover_parts: {item.ID} count: client = {part.Count.Value}, server = {item.count}");
        }
    }

    void CheckMissionsClientServerDesync(string methodName, List<SubclassMissionProgress>? company_missions)
    {
        var (client, server) = (CompanyMissions.Value.Count, company_missions?.Count ?? 0);
        if (client != server) Warn($"{methodName} desync company_missions count: client = {client}, server = {server}");
    }

    static void Warn(string difference)
    {
        if (!Backend.IsBusy) App.Log.Warning(difference);
    }

    /// <summary>
    /// Makes a request's answer a stream, whose subscribers hear of it after the progress has dealt with it. When the request fails
    /// there is no answer: the game then starts over or ends.
    /// </summary>
    internal static Observable<T> Answer<T>(Task<T?> request, Action<T> apply) where T : class
    {
        var answer = request.ToStream().Where(result => result != null).Select(result => result!);
        answer.Subscribe(apply);
        return answer;
    }
}
