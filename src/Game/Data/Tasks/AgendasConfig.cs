namespace Dunetrekka.Game;

/// <summary>All daily tasks, and the roads of gifts for their medals.</summary>
public sealed class AgendasConfig : ItemManager<AgendaDataItem>
{
    static readonly PerRun<AgendasConfig> instance = new(() => new());

    public static AgendasConfig Instance => instance.Value;

    public IReadOnlyDictionary<string, AgendaDataItem> AllAgendas => GameDataItems;

    /// <summary>Road to medal count to gift.</summary>
    public Dictionary<string, OrderedDictionary<int, CompositeResource>> AgendasRewards { get; } = [];

    public override void ApplyGameConfig(SubGameConfig gameConfig)
    {
        Clear();
        foreach (var (id, values) in gameConfig.Agendas)
            AddGameItem(new()
            {
                ID = id,
                InVersion = values.GameVer,
                TaskType = values.TaskType,
                Reward = CompositeResource.Parse(values.Reward),
                MissionId = values.MissionId,
                Timer = values.Timer,
                Medals = values.Medals,
            });

        AgendasRewards.Clear();
        foreach (var (road, gifts) in gameConfig.AgendasRewards)
            AgendasRewards.Add(road, new(gifts.Select(gift => KeyValuePair.Create(gift.Key, CompositeResource.Parse(gift.Value)))));
    }
}
