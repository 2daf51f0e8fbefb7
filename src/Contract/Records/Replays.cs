namespace Dunetrekka.Contract;

public sealed class Replays
{
    public ReplaysData replays_data = new();
}
