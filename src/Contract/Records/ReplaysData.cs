namespace Dunetrekka.Contract;

public sealed class ReplaysData
{
    public List<string> urls = [];
    public int count;
    public string? mission_id;
    public long seed;
}
