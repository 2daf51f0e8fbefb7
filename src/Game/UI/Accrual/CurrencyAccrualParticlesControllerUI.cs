namespace Dunetrekka.Game;

/// <summary>The accrual of a currency.</summary>
public sealed partial class CurrencyAccrualParticlesControllerUI : AccrualParticlesControllerUI;
