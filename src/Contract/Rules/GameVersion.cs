namespace Dunetrekka.Contract;

/// <summary>The version of the game that the services belong to.</summary>
public static class GameVersion
{
    public const int Code = 151;

    /// <summary>The present for updating to it.</summary>
    public const int UpdateCrystals = 100;
}
