using System.Security.Cryptography;
using System.Text;

namespace Dunetrekka.LocalCloud;

/// <summary>Signs what the store sells, and remembers which purchases were credited.</summary>
sealed class Receipts(Database database)
{
    public string Sign(string receipt) => Convert.ToBase64String(HMACSHA256.HashData(Key(), Encoding.UTF8.GetBytes(receipt)));

    public bool IsGenuine(string receipt, string signature) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(Sign(receipt)), Encoding.UTF8.GetBytes(signature));

    /// <summary>False when the purchase was credited before.</summary>
    public bool Use(string purchase)
    {
        if (database.Read("purchase", purchase) != null) return false;
        database.Write("purchase", purchase, "");
        return true;
    }

    byte[] Key()
    {
        if (database.Read("secret", "receipts") is { } kept) return Convert.FromBase64String(kept);
        return database.ChangeForGood(() =>
        {
            var key = RandomNumberGenerator.GetBytes(32);
            database.Write("secret", "receipts", Convert.ToBase64String(key));
            return key;
        });
    }
}
