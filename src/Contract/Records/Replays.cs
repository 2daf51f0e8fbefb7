namespace Dunetrekka.Contract;

public sealed class Replays
{
    public ReplaysData replays_data = new();
}

public sealed class ReplaysData
{
    public List<string> urls = [];
    public int count;
    public string? mission_id;
    public long seed;
}

public sealed class ReplaysResponse
{
    public Replays replaysResponse = new();
}
