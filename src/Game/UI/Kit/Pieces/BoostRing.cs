namespace Dunetrekka.Game;

/// <summary>A round button whose ring shows how much is left of what it sets off.</summary>
public sealed class BoostRing(CustomButton button, Image charge) : Component
{
    public CustomButton Button => button;

    /// <summary>From 0 to 1.</summary>
    public float Charge { get => charge.FillAmount; set => charge.FillAmount = value; }
}
