using System.Security.Cryptography;
using System.Text;

namespace Dunetrekka.LocalCloud;

/// <summary>Signs what the store sells.</summary>
sealed class Receipts(Database database)
{
    public string Sign(string receipt) => Convert.ToBase64String(HMACSHA256.HashData(Key(), Encoding.UTF8.GetBytes(receipt)));

    public bool IsGenuine(string receipt, string signature) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(Sign(receipt)), Encoding.UTF8.GetBytes(signature));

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
