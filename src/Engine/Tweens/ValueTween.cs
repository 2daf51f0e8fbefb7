namespace Dunetrekka.Engine;

/// <summary>Leads one value to another. Where it starts is read when it first runs.</summary>
public sealed class ValueTween<T> : Tween
{
    readonly Func<T>? get;
    readonly Action<T> set;
    readonly Func<T, T, float, T> between;
    T start = default!;
    T end;
    double seconds;
    bool knowsStart;
    bool isStartGiven;

    internal ValueTween(Func<T>? get, Action<T> set, T end, float seconds, Func<T, T, float, T> between)
    {
        this.get = get;
        this.set = set;
        this.end = end;
        this.seconds = seconds;
        this.between = between;
    }

    internal override double Length => seconds;

    /// <summary>Sets where it starts, and puts the value there at once, so that nothing shows before its turn.</summary>
    public ValueTween<T> From(T value)
    {
        StartAt(value);
        set(value);
        return this;
    }

    /// <summary>Changes end and duration, also on the way; the share that is done stays.</summary>
    public void Redirect(T end, float seconds)
    {
        if (this.seconds > 0) Stretch(seconds / this.seconds);
        this.end = end;
        this.seconds = seconds;
    }

    internal ValueTween<T> StartAt(T value)
    {
        start = value;
        knowsStart = true;
        isStartGiven = true;
        return this;
    }

    internal override void Forget()
    {
        base.Forget();
        knowsStart = isStartGiven;
    }

    private protected override bool Show(double share, bool quietly)
    {
        if (!knowsStart)
        {
            start = get!();
            knowsStart = true;
        }
        set(between(start, end, (float)share));
        return true;
    }

    private protected override void PutBack() => Show(Ease.At(0), quietly: true);
}
