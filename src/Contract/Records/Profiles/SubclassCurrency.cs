namespace Dunetrekka.Contract;

public sealed class SubclassCurrency
{
    /// <summary>Names one of <see cref="CurrencyTypes"/>, in any letter case.</summary>
    public required string ID;

    public int count;
}
