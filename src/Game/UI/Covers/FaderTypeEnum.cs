namespace Dunetrekka.Game;

public enum FaderTypeEnum
{
    /// <summary>The loading screen.</summary>
    Default = 0,
    Black = 1,
    White = 2,
    Cloud = 3,
}
