namespace Dunetrekka.Engine;

/// <summary>
/// The one way to keep state in a static: the value is made anew for every run of the program, so that a test can
/// start, quit and start again.
/// </summary>
public sealed class PerRun<T>(Func<T> initial)
{
    int run = -1;
    T value = default!;

    public PerRun(T initial) : this(() => initial) { }

    public T Value
    {
        get
        {
            if (run != App.Run) Value = initial();
            return value;
        }
        set
        {
            run = App.Run;
            this.value = value;
        }
    }
}
