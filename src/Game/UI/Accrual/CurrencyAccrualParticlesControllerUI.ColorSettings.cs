namespace Dunetrekka.Game;

public sealed partial class CurrencyAccrualParticlesControllerUI
{
    /// <summary>The colours of a bar that is filled by accruals.</summary>
    public readonly record struct ColorSettings(
        Color DefaultColor, Color LowColor, Color UltraLowColor, Color StartShineColor, Color FinishShineColor, Color IconBarUnderlay);
}
