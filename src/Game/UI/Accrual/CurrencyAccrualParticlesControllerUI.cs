namespace Dunetrekka.Game;

/// <summary>The accrual of a currency.</summary>
public sealed class CurrencyAccrualParticlesControllerUI : AccrualParticlesControllerUI;
