namespace Dunetrekka.Game;

/// <summary>Leads into the menu, where the rover stands at the start of its track.</summary>
sealed class GameModeMainMenu : GameMode
{
}
