using Newtonsoft.Json;

namespace Dunetrekka.Contract;

/// <summary>A daily task.</summary>
public sealed class SubAgenda
{
    /// <summary>The version code from which it exists.</summary>
    [JsonProperty("gamever")]
    public int GameVer { get; init; }

    [JsonProperty("tasktype")]
    public TaskTypes TaskType { get; init; }

    [JsonProperty("reward")]
    public string Reward { get; init; } = "";

    [JsonProperty("missionid")]
    public string MissionId { get; init; } = "";

    [JsonProperty("timer")]
    public int Timer { get; init; }

    [JsonProperty("medals")]
    public int Medals { get; init; }
}
