namespace Dunetrekka.Game;

/// <summary>Whatever asks for a reward ends in a <see cref="ClaimResult"/>, after the progress has dealt with it, and never throws.</summary>
public sealed partial class UserProgress
{
    /// <summary>Gives what a request brings; the counters on the screen wait for the caller.</summary>
    /// <param name="price">Paid at once, and given back when the services refuse.</param>
    /// <param name="book">Hears of an answer, granted or refused, before the caller does.</param>
    public Task<ClaimResult> Claim(Task<ProfileAndRewardResponse?> request, CurrencyItem? price = null, Action<ClaimResult>? book = null) =>
        Settle(request, claim =>
        {
            ApplyProfileAndResponseReward(claim.Answer, updateBar: false);
            // An answer that this one has overtaken must not be the only one that is compared.
            if (Backend.IsBusy && claim.IsGranted) CheckBalances(nameof(Claim), claim.Profile);
            book?.Invoke(claim);
        }, Pay(price));

    /// <param name="advance">What the wallet has got or lost for it already; a refusal undoes that.</param>
    async Task<ClaimResult> Settle(Task<ProfileAndRewardResponse?> request, Action<ClaimResult> book, List<CurrencyItem>? advance = null)
    {
        try
        {
            if (await Session.ResultOrNone(request) is not { } answer) return ClaimResult.Failed;
            var claim = new ClaimResult(answer);
            if (claim.IsRefused && advance != null) ChangeWallet(advance.ConvertAll(change => change * -1), updateBar: true);
            book(claim);
            return claim;
        }
        catch (Exception error)
        {
            App.Log.Error($"A reward can't be booked: {error}");
            _ = Backend.MockDesync("");
            return ClaimResult.Failed;
        }
    }

    static List<CurrencyItem> Pay(CurrencyItem? price) => ChangeWallet(price is null ? [] : [price * -1], updateBar: true);

    /// <returns>What has really changed: nobody pays more than they have.</returns>
    static List<CurrencyItem> ChangeWallet(List<CurrencyItem> changes, bool updateBar) => changes.ConvertAll(change =>
    {
        var before = CurrencyManager.BalanceOf(change.CurrencyType);
        CurrencyManager.AddCurrency(change, updateBar);
        return new CurrencyItem(CurrencyManager.BalanceOf(change.CurrencyType) - before, change.CurrencyType);
    });
}
