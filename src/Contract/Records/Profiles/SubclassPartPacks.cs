namespace Dunetrekka.Contract;

/// <summary>A part pack on offer.</summary>
public sealed class SubclassPartPacks
{
    public required string ID;

    /// <summary>When the offer ends; 0 for never.</summary>
    public int complete_time;
}
