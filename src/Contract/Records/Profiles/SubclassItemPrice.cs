namespace Dunetrekka.Contract;

/// <summary>The price of a slot; a count of 0 is free.</summary>
public sealed class SubclassItemPrice
{
    public required string ID;
    public required SubclassCurrency currency;
}
