namespace Dunetrekka.Contract;

/// <summary>The daily tasks and the road of medals.</summary>
public sealed class SubclassAgendasConfig
{
    /// <summary>When each active slot gets a new task, in the order of the slots.</summary>
    public required List<int> complete_time;

    /// <summary>Task id, colon, stamp.</summary>
    public required List<string> active_slots;

    /// <summary>Slots whose task is done and whose reward waits.</summary>
    public required List<string> unlocked_slots;

    /// <summary>Slots whose reward was taken.</summary>
    public required List<string> opened_slots;

    public required string rewards_road;

    /// <summary>Medal counts whose gift was taken.</summary>
    public required List<int> opened_rewards;
}
