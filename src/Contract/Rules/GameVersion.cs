namespace Dunetrekka.Contract;

/// <summary>The version of the game that the services belong to.</summary>
public static class GameVersion
{
    public const string Name = "1.5.1";

    public const int Code = 151;

    /// <summary>Crystals that the player gets for updating to this version.</summary>
    public const int UpdateCrystals = 100;
}
