namespace Dunetrekka.Game;

public enum FaderTypeEnum
{
    Default = 0,
    Black = 1,
    White = 2,
    Cloud = 3,
}
