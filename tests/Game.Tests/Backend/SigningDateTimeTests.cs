using System.Buffers.Binary;

namespace Dunetrekka.Game.Tests.Backend;

public class SigningDateTimeTests
{
    static readonly DateTime FirstSecond = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    static byte[] Reply(uint seconds, uint fraction = 0, byte mode = 0x1C, byte stratum = 2, int length = 48)
    {
        var reply = new byte[48];
        reply[0] = mode;
        reply[1] = stratum;
        BinaryPrimitives.WriteUInt32BigEndian(reply.AsSpan(40), seconds);
        BinaryPrimitives.WriteUInt32BigEndian(reply.AsSpan(44), fraction);
        return reply[..length];
    }

    static Task Correct(TestRun run, byte[] reply)
    {
        NTP.Exchange = _ => App.Work.Run(() => reply);
        var correction = SigningDateTime.TimeCorrection();
        run.Host.Step();
        return correction;
    }

    [Fact]
    public async Task The_servers_time_is_read_to_the_millisecond()
    {
        using var run = new TestRun();
        byte[] asked = [];
        NTP.Exchange = request =>
        {
            asked = request;
            return Task.FromResult(Reply(3_758_096_384, 2_147_483_648));
        };
        Assert.Equal(FirstSecond.AddMilliseconds(3_758_096_384_500), await NTP.GetNetworkTime());
        Assert.Equal([0x1B, .. new byte[47]], asked);
    }

    [Fact]
    public void A_correction_moves_the_games_clock_to_the_servers()
    {
        using var run = new TestRun();
        var lines = new List<string>();
        App.Log.Written += (_, text) => lines.Add(text);
        run.Host.Step();
        Assert.Equal(App.Time.UtcNow, SigningDateTime.Get());

        run.Host.Wind(TimeSpan.FromMinutes(10));
        var right = App.Time.UtcNow;
        Assert.True(Correct(run, Reply((uint)(right - FirstSecond).TotalSeconds)).IsCompletedSuccessfully);
        Assert.Equal(right, SigningDateTime.Get(), TimeSpan.FromSeconds(1));
        Assert.StartsWith("AWS request signing time correction is -00:10:0", Assert.Single(lines));
    }

    public static TheoryData<byte[]> Unsound => new()
    {
        Reply(4_000_000_000, length: 44),
        Reply(4_000_000_000, mode: 0x1B),
        Reply(4_000_000_000, stratum: 0),
        Reply(4_000_000_000, stratum: 16),
        Reply(0),
    };

    [Theory]
    [MemberData(nameof(Unsound))]
    public void An_unsound_reply_leaves_the_clock_alone(byte[] reply)
    {
        using var run = new TestRun();
        Assert.IsType<InvalidDataException>(Correct(run, reply).Exception?.InnerException);
        Assert.Equal(App.Time.UtcNow, SigningDateTime.Get());
    }
}
