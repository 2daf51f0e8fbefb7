namespace Dunetrekka.Game;

/// <summary>What a sign shows.</summary>
public enum Warning
{
    Jump,
    Deep,
    Stones,
    Danger,
}
