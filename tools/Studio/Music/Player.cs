namespace Dunetrekka.Studio;

/// <summary>Somebody who plays in a piece.</summary>
/// <param name="Level">Loudness while playing, in LU beside the others.</param>
/// <param name="Pan">From −1 at the left to 1 at the right.</param>
/// <param name="Octave">Shifts the notes that are written out.</param>
/// <param name="From">The lowest note for what is taken from the chords.</param>
/// <param name="Echo">Beats between the echoes, if there are any.</param>
public sealed record Player(string Instrument, double Level, double Pan, int Octave, string? From, double Echo);
