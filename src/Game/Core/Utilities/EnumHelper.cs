namespace Dunetrekka.Game;

public static class EnumHelper
{
    public static IEnumerable<T> Enumerate<T>() where T : struct, Enum => Enum.GetValues<T>();
}
