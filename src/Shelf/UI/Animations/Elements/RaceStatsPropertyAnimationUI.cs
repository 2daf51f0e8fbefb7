namespace Dunetrekka.Game;

/// <summary>A row of the results that is simply there: it gives no sequence.</summary>
public sealed class RaceStatsPropertyAnimationUI : BaseWindowElementAnimationUI;
