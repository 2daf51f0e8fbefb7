namespace Dunetrekka.Engine;

/// <summary>
/// The one way to keep state in a static: every run of the program has a value of its own, made anew, so that tests can play
/// one game after another and many beside each other. It belongs in a static, as its place in the runs is never given back.
/// </summary>
public sealed class PerRun<T>(Func<T> initial)
{
    readonly int place = App.TakePlace();

    public PerRun(T initial) : this(() => initial) { }

    public T Value
    {
        get => App.Current.Find<T>(place) is { } box ? box.Value! : Value = initial();
        set => App.Current.Keep(place, value);
    }
}
