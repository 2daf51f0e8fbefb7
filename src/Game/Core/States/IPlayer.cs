namespace Dunetrekka.Game;

/// <summary>What the states of the game and the online client must know of the player's progress.</summary>
public interface IPlayer
{
    static readonly PerRun<IPlayer?> current = new((IPlayer?)null);

    /// <summary>None until the player's progress was loaded.</summary>
    static IPlayer? Current
    {
        get => current.Value;
        set => current.Value = value;
    }

    /// <summary>Names the player to the online services.</summary>
    string UserID { get; }

    /// <summary>When it has ended, nothing more is asked for the player.</summary>
    LoadScope Session { get; }

    /// <summary>Whether the player is so new that there is nothing but the first race.</summary>
    bool HasFirstMissionOnly { get; }
}
