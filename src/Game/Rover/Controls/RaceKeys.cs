namespace Dunetrekka.Game;

/// <summary>The keys of a race. Letters don't count while the player writes.</summary>
public static class RaceKeys
{
    public static ReadOnlySpan<Key> Throttle => [Key.Right, Key.D];
    public static ReadOnlySpan<Key> Brake => [Key.Left, Key.A];
    public static ReadOnlySpan<Key> Boost => [Key.Space, Key.Up, Key.W];

    public const Key Nitro = Key.N, Repair = Key.R;

    public static bool IsDown(Key key) => App.Input.IsDown(key) && !IsWritten(key);

    public static bool WentDown(Key key) => App.Input.WentDown(key) && !IsWritten(key);

    static bool IsWritten(Key key) => App.Interface.Selected is TextInput && key is Key.Space or (>= Key.A and <= Key.Z);
}
