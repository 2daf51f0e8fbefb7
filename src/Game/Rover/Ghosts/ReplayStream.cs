using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>A recorded run. Places are hundredths of a metre; the members are stored in this order.</summary>
public sealed class ReplayStream
{
    /// <summary>Letters of the packed text, bytes of the unpacked one, and parts: more is refused, as replays come from strangers.</summary>
    const int MostPacked = 1 << 20, MostUnpacked = 16 << 20, MostParts = 200;

    /// <summary>The design that ran.</summary>
    public List<SubclassRoverModelElement> Rover { get; set; } = [];

    /// <summary>Milliseconds between two records.</summary>
    public int FixedDeltaTime { get; set; }

    /// <summary>The id of the mission.</summary>
    public string Location { get; set; } = "";

    public long Seed { get; set; }

    /// <summary>The records of all items.</summary>
    public string Stream { get; set; } = "";

    /// <summary>Where the run began.</summary>
    public int PosX { get; set; }

    public int PosY { get; set; }

    public Dictionary<SkinPartClothes, string> PilotSkin { get; set; } = [];

    public List<Checkpoint> Checkpoints { get; set; } = [];

    /// <summary>Throws if the text is damaged or out of bounds.</summary>
    public static ReplayStream Unpack(string text)
    {
        if (text.Length > MostPacked) throw new InvalidDataException("The replay is too long.");
        return JsonConvert.DeserializeObject<ReplayStream>(ZipBase64Utils.DecodeAndUnzipString(text, MostUnpacked))
            is { Rover.Count: <= MostParts, FixedDeltaTime: >= 1 } replay
            ? replay
            : throw new InvalidDataException("The replay is empty, has too many parts or takes no time.");
    }

    /// <summary>The text as which it is kept in a file and on the server.</summary>
    public string Pack() => ZipBase64Utils.ZipAndCodeString(JsonConvert.SerializeObject(this));
}

/// <summary>Where a recorded run went on with a new rover, in hundredths of a metre.</summary>
/// <param name="DelayRecordNum">How many records had been taken by then.</param>
public sealed record Checkpoint(int DelayRecordNum, int PosX, int PosY);
