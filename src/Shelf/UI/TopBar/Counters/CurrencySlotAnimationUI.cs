namespace Dunetrekka.Game;

/// <summary>The entrance of a counter: it is simply there.</summary>
public sealed class CurrencySlotAnimationUI : BaseWindowElementAnimationUI;
