namespace Dunetrekka.Contract;

/// <summary>Times as the protocol writes them: seconds since 1970 in 32 bits, which run out in January 2038.</summary>
public static class ProtocolTime
{
    /// <summary>Stands for every later moment too.</summary>
    public const int Latest = int.MaxValue;

    public static int Of(long seconds) => (int)Math.Min(seconds, Latest);
}
