namespace Dunetrekka.Game;

/// <summary>Somebody who takes part in a tournament.</summary>
public interface ITournamentPlayer;
