namespace Dunetrekka.Game;

/// <summary>What a badge asks whenever it is shown.</summary>
public interface INotifier
{
    /// <summary>Whether there is something that the player hasn't seen yet.</summary>
    bool HasNew => false;

    /// <summary>Whether there is something to take for nothing.</summary>
    bool HasFree => false;

    /// <summary>How many things wait for the player.</summary>
    int TargetsCount => 0;
}
