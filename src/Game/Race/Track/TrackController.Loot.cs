using System.Text.Json;

namespace Dunetrekka.Game;

/// <summary>Remembers what was picked up on an endless track, until its week is over.</summary>
partial class TrackController
{
    const string LootKey = "EndlessCollectedLoot_";

    CollectedCurrenciesData collectedCurrencies = new();

    /// <summary>The mission whose record is open, if one is.</summary>
    string? missionId;

    static CollectedCurrenciesData? ReadLootRecord(string mission)
    {
        try { return JsonSerializer.Deserialize<CollectedCurrenciesData>(App.Preferences.GetText(LootKey + mission, "null")); }
        catch (JsonException) { return null; }
    }

    bool IsLeft(CurrencyLootObst loot) => !collectedCurrencies.Collected.Contains(loot.Index);

    void OpenLootRecord()
    {
        collectedCurrencies = new();
        missionId = null;
        if (!IsFarming) return;
        missionId = Mission.ID;
        collectedCurrencies.Seed = Mission.Seed;
        if (ReadLootRecord(missionId) is { Collected: not null } stored && stored.Seed == Mission.Seed) collectedCurrencies = stored;
    }

    void SaveLootRecord()
    {
        if (missionId is null) return;
        App.Preferences.Set(LootKey + missionId, JsonSerializer.Serialize(collectedCurrencies));
        App.Preferences.Save();
        collectedCurrencies = new();
        missionId = null;
    }

    /// <summary>What is gone from an endless track.</summary>
    public sealed class CollectedCurrenciesData
    {
        /// <summary>The numbers of the pickups.</summary>
        public List<int> Collected { get; set; } = [];

        /// <summary>The seed of the track that the pickups belong to.</summary>
        public int Seed { get; set; }
    }
}
