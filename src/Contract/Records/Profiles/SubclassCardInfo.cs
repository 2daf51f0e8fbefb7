namespace Dunetrekka.Contract;

/// <summary>The cards held of a part.</summary>
public sealed class SubclassCardInfo
{
    public required string ID;
    public int count;
}
