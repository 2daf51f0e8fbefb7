namespace Dunetrekka.Contract;

public sealed class ReplaysResponse
{
    public Replays replaysResponse = new();
}
