namespace Dunetrekka.Studio;

/// <summary>The partials of something that rings, as multiples of its pitch.</summary>
public sealed record Timbre(params (double Ratio, double Level)[] Partials)
{
    public static Timbre Pure { get; } = new((1, 1));
    public static Timbre Plain { get; } = new((1, 1), (2, 0.2));
    public static Timbre Wood { get; } = new((1, 1), (2.57, 0.45), (4.95, 0.2));

    /// <summary>Hollow wood, whose knock is heard on speakers that can't play its pitch.</summary>
    public static Timbre Box { get; } = new((1, 1), (2.57, 0.85), (4.95, 0.4));

    /// <summary>A tooth of a small brass wheel.</summary>
    public static Timbre Cog { get; } = new((1, 1), (1.47, 0.5), (2.1, 0.1));

    public static Timbre Bell { get; } = new((1, 1), (1.004, 0.25), (2.76, 0.35), (5.4, 0.12));
    public static Timbre Skin { get; } = new((1, 1), (1.59, 0.35), (2.14, 0.2), (2.65, 0.1));
    public static Timbre Stone { get; } = new((1, 1), (1.47, 0.7), (2.31, 0.6), (3.42, 0.4), (5.1, 0.25));
}
