namespace Dunetrekka.Game;

/// <summary>What the underside of a rock shows instead of its planet's edge.</summary>
public enum Lining
{
    Thorns,
    Pipes,
}
