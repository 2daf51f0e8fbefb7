namespace Dunetrekka.Contract;

public sealed class SubclassUpdateTime
{
    public required string name;
    public int time;
}
