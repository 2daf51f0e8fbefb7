namespace Dunetrekka.Engine;

/// <summary>Where a partly filled image begins; <see cref="Clock"/> sweeps clockwise from the top.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Clock }
