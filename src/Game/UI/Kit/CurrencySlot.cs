namespace Dunetrekka.Game;

/// <summary>How much there is of something: money, a time, cards that are left.</summary>
public sealed class CurrencySlot(Image icon, Label amount) : Component
{
    /// <summary>What flying rewards aim at.</summary>
    public Image Icon => icon;

    public string Amount { get => amount.Text; set => amount.Text = value; }
}
