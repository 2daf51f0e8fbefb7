namespace Dunetrekka.Contract;

public enum Difficulty
{
    Easy = 0,
    Normal = 1,
    Hard = 2,
}
