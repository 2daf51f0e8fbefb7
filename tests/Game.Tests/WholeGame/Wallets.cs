using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game.Tests.WholeGame;

static class Wallets
{
    /// <summary>The game and its counters have what stands in the services' file. Only true at rest in the garage.</summary>
    public static void AssertWalletIsTheServices(this TestRun run)
    {
        using var file = new SqliteConnection($"Data Source={Path.Combine(run.DataFolder, "profiles.db")};Pooling=False;Mode=ReadOnly");
        file.Open();
        using var read = new SqliteCommand("SELECT value FROM entries WHERE kind = 'player' AND name = $id", file);
        read.Parameters.AddWithValue("$id", CoreData.BasicUserProgress!.UserID);
        var wallet = JObject.Parse((string)read.ExecuteScalar()!)["Wallet"]!;

        foreach (var type in EnumHelper.Enumerate<CurrencyTypes>().Where(type => type != CurrencyTypes.STARS))
        {
            var kept = (int?)wallet[$"{type}"] ?? 0;
            var currency = CurrencyManager.GetCurrency(type);
            var owned = currency.Balance.CurrentValue;
            var shown = currency.BarBalanceItem.Price;
            Assert.True(kept == owned && owned == shown, $"{type}: the services have {kept}, the game {owned}, and it shows {shown}.");
        }
    }
}
