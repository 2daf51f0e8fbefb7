namespace Dunetrekka.Game;

/// <summary>Runs one race, from the waiting room to its end.</summary>
sealed class GameModeRaceNormal : GameMode
{
}
