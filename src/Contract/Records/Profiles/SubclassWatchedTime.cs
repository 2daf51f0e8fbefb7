namespace Dunetrekka.Contract;

public sealed class SubclassWatchedTime
{
    public required string version;
    public int time;
}
