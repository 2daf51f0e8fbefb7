namespace Dunetrekka.Contract;

/// <summary>A place in hundredths of a unit.</summary>
public sealed class SubclassPosition
{
    public int x;
    public int y;
}
