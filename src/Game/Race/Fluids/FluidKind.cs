namespace Dunetrekka.Game;

public enum FluidKind
{
    Water,
    Swamp,
    Quicksand,
    Acid,
}
