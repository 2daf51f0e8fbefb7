using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Dunetrekka.Game;

/// <summary>A purchase that the game hasn't confirmed yet. For so long it has a file of its own.</summary>
/// <param name="Receipt">Exactly as it was signed.</param>
[JsonObject(ItemRequired = Required.Always)]
sealed record OpenPurchase(
    string OrderID, string ProductID, DateTime Time, string Token, OpenPurchase.Payment State, string Receipt, string Signature)
{
    [JsonConverter(typeof(StringEnumConverter))]
    public enum Payment { Paid, Deferred }

    /// <summary>All open purchases, the oldest first. A file that makes no sense is set aside; one that can't be read now waits.</summary>
    public static List<OpenPurchase> ReadAll() =>
    [
        .. App.Files.List(ServiceFiles.Purchases).Where(file => file.EndsWith(".json", StringComparison.Ordinal))
            .Select(Read).OfType<OpenPurchase>().OrderBy(purchase => purchase.Time),
    ];

    /// <summary>Keeps the purchase in a file; false when the disk won't have it.</summary>
    public bool Write() => Try(() => App.Files.Write(FileOf(OrderID), JsonConvert.SerializeObject(this, Formatting.Indented)));

    /// <summary>Deletes a purchase's file. One that stays is delivered once more, and refused.</summary>
    public static void Delete(string orderID) => Try(() => App.Files.Delete(FileOf(orderID)));

    static OpenPurchase? Read(string file)
    {
        OpenPurchase? purchase = null;
        Try(() =>
        {
            purchase = Parse(App.Files.ReadText(file) ?? "") is { } read && FileOf(read.OrderID) == file ? read : null;
            if (purchase is null) App.Log.Warning($"The purchase {file} can't be read, and is kept as {App.Files.SetAside(file)}");
        });
        return purchase;
    }

    static OpenPurchase? Parse(string text)
    {
        try { return JsonConvert.DeserializeObject<OpenPurchase>(text); }
        catch (JsonException) { return null; }
    }

    static string FileOf(string orderID) => $"{ServiceFiles.Purchases}/{orderID}.json";

    static bool Try(Action work)
    {
        try { work(); }
        catch (Exception error) when (DataFiles.IsTrouble(error))
        {
            App.Log.Warning($"The store can't use its files: {error.Message}");
            return false;
        }
        return true;
    }
}
