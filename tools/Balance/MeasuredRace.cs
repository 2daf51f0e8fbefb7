namespace Dunetrekka.Balance;

/// <summary>What the race runner measured on a mission, with parts of a level that is counted from 0.</summary>
sealed record MeasuredRace(int Level, double Wins, double Seconds, double Metres, double Coins, double Crates, double Health);
