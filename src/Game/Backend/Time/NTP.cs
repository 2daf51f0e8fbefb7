using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Dunetrekka.Game;

/// <summary>Asks a time server for the current time (SNTP).</summary>
public static class NTP
{
    const int Port = 123;
    const int ReplyTimeoutMilliseconds = 3000;

    const int Length = 48;
    const byte Version3FromClient = 0x1B;
    const int ModeBits = 7, ModeServer = 4;
    const int Stratum = 1, HighestStratum = 15;
    const int TransmitSeconds = 40, TransmitFraction = 44;
    const ulong NewCount = 1UL << 31;

    static readonly DateTime FirstSecond = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    static readonly PerRun<Func<byte[], Task<byte[]>>> exchange = new(() => AskServer);

    /// <summary>Carries a request to a time server and brings back the reply. Whoever plays the server puts itself here.</summary>
    public static Func<byte[], Task<byte[]>> Exchange
    {
        get => exchange.Value;
        set => exchange.Value = value;
    }

    public static async Task<DateTime> GetNetworkTime()
    {
        var request = new byte[Length];
        request[0] = Version3FromClient;
        var reply = await Exchange(request);
        if (!IsSound(reply)) throw new InvalidDataException("The time server's reply holds no time.");

        ulong seconds = SwapEndianness(BitConverter.ToUInt32(reply, TransmitSeconds));
        // The count began anew in 2036.
        if (seconds < NewCount) seconds += 1UL << 32;
        ulong fraction = SwapEndianness(BitConverter.ToUInt32(reply, TransmitFraction));
        return FirstSecond.AddMilliseconds(seconds * 1000 + (fraction * 1000 >> 32));
    }

    /// <summary>Reverses the order of the four low bytes.</summary>
    public static uint SwapEndianness(ulong x) => BinaryPrimitives.ReverseEndianness((uint)x);

    /// <summary>A server that is not synchronised itself says so in its stratum, or sends no time.</summary>
    static bool IsSound(byte[] reply) =>
        reply.Length >= Length
        && (reply[0] & ModeBits) == ModeServer
        && reply[Stratum] is > 0 and <= HighestStratum
        && reply.AsSpan(TransmitSeconds, 8).ContainsAnyExcept((byte)0);

    static Task<byte[]> AskServer(byte[] request)
    {
        var server = BackendSettings.Services.TimeServer;
        return App.Work.Run(() =>
        {
            var address = Dns.GetHostAddresses(server, AddressFamily.InterNetwork)[0];
            using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp)
            {
                ReceiveTimeout = ReplyTimeoutMilliseconds,
            };
            socket.Connect(address, Port);
            socket.Send(request);
            var reply = new byte[Length];
            return reply[..socket.Receive(reply)];
        });
    }
}
