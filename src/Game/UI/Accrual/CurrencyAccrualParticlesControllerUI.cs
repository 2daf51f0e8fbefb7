namespace Dunetrekka.Game;

/// <summary>The accrual of a currency.</summary>
public sealed class CurrencyAccrualParticlesControllerUI : AccrualParticlesControllerUI
{
    /// <summary>The colours of a bar that is filled by accruals.</summary>
    public readonly record struct ColorSettings(
        Color DefaultColor, Color LowColor, Color UltraLowColor, Color StartShineColor, Color FinishShineColor, Color IconBarUnderlay);
}
