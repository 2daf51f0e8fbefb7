namespace Dunetrekka.Game;

public static class ConfigPresets
{
    /// <summary>Stands between the items of lists that are kept in one text.</summary>
    public const char ListSeparator = ';';
}
