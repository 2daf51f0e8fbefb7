using System.Buffers.Binary;

namespace Dunetrekka.LocalCloud;

/// <summary>Tells the time as time servers do (SNTP).</summary>
static class TimeService
{
    const byte Version3FromServer = 0x1C, Synchronized = 1;
    const int Length = 48, TransmitTime = 40;

    static readonly DateTimeOffset FirstSecond = new(1900, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static byte[] Answer(DateTimeOffset now)
    {
        var reply = new byte[Length];
        reply[0] = Version3FromServer;
        reply[1] = Synchronized;
        // Seconds with 32 binary places.
        var time = ((UInt128)(now - FirstSecond).Ticks << 32) / TimeSpan.TicksPerSecond;
        BinaryPrimitives.WriteUInt64BigEndian(reply.AsSpan(TransmitTime), (ulong)time);
        return reply;
    }
}
