namespace Dunetrekka.Contract;

/// <summary>The store knows a product by its full id, the content by what follows the prefix.</summary>
public static class ProductId
{
    public const string Package = "com.quorvale.dtk2.gplay", Prefix = Package + ".";

    /// <summary>What the ids of all star passes have after the prefix.</summary>
    public const string StarPass = "prem_starroad_";

    public static bool IsStarPass(string product) => product.Contains(StarPass, StringComparison.OrdinalIgnoreCase);
}
