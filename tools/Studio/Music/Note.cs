namespace Dunetrekka.Studio;

/// <summary>A note of a score, timed in beats from the beginning of the piece.</summary>
/// <param name="Pitch">0 for a drum.</param>
/// <param name="Strum">How many notes of its chord are struck before it.</param>
public sealed record Note(string Player, double Beat, double Beats, int Pitch, double Strength = 1, int Strum = 0)
{
    /// <summary>It belongs to the first voice of the tune.</summary>
    public bool Leads { get; init; }
}
