namespace Dunetrekka.RaceRunner;

[Flags]
public enum RaceInput
{
    None = 0,
    Gas = 1,
    Brake = 2,
    Boost = 4,
    Nitro = 8,
}
