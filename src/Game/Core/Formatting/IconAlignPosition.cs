namespace Dunetrekka.Game;

/// <summary>On which side of a number its icon stands.</summary>
public enum IconAlignPosition
{
    Left = 0,
    Right = 1,
}
