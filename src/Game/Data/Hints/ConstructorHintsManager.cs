namespace Dunetrekka.Game;

/// <summary>All hints for builders.</summary>
public sealed class ConstructorHintsManager : ItemManager<ConstructorHintDataItem>
{
    /// <summary>Shown when a rover runs out of energy.</summary>
    public const string HINT_ENERGY_CONTROL = "hint_energy_control";

    /// <summary>Shown when the player has more than <see cref="HINT_BOX_KEYCARDS"/> keycards.</summary>
    public const string HINT_BOX = "hint_box";

    public const int HINT_BOX_KEYCARDS = 5;

    static readonly PerRun<ConstructorHintsManager> instance = new(() => new());

    public static ConstructorHintsManager Instance => instance.Value;

    public IEnumerable<ConstructorHintDataItem> AllHints => GameDataItems.Values;

    /// <summary>The hints that each mission shows.</summary>
    public ILookup<string, ConstructorHintDataItem> MissionsHints => GameDataItems.Values.ToLookup(hint => hint.MissionApearing);
}
