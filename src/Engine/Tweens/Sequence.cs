namespace Dunetrekka.Engine;

/// <summary>
/// A timeline of tweens, calls and intervals. Its own ease, <see cref="Ease.Linear"/> at first, warps the whole timeline
/// on top of each step's own. An endless step runs once.
/// </summary>
public sealed class Sequence : Tween
{
    readonly List<Step> steps = [];
    double length;
    double lastStart;
    double place = -1;
    int arrived;

    public Sequence() => Ease = Ease.Linear;

    internal override double Length => length;

    internal override bool? HasLife
    {
        get
        {
            if (base.HasLife is { } own) return own;
            bool? any = null;
            foreach (var step in steps)
            {
                if (step.Tween.HasLife is not { } life) continue;
                if (life) return true;
                any = false;
            }
            return any;
        }
    }

    /// <summary>Adds a step after everything so far.</summary>
    public Sequence Append(Tween step) => Insert(length, step);

    public Sequence Append(Action call) => Insert(length, call);

    /// <summary>Adds a step that starts with the step, call or interval added last.</summary>
    public Sequence Join(Tween step) => Insert(lastStart, step);

    public Sequence Join(Action call) => Insert(lastStart, call);

    /// <summary>Adds a step at a time of this sequence; its own delay comes on top.</summary>
    public Sequence Insert(double at, Tween step)
    {
        step.Join(this);
        lastStart = at + step.Delay;
        var end = lastStart + step.FullLength / step.Speed;
        length = Math.Max(length, end);
        var index = steps.Count;
        while (index > 0 && steps[index - 1].Start > lastStart) index--;
        steps.Insert(index, new(lastStart, end, step));
        arrived = Math.Min(arrived, index);
        return this;
    }

    public Sequence Insert(double at, Action call) => Insert(at, new Sequence().OnStart(call));

    public Sequence AppendInterval(float seconds)
    {
        lastStart = length;
        length += seconds;
        return this;
    }

    /// <summary>Moves everything so far to a later time.</summary>
    public Sequence PrependInterval(float seconds)
    {
        for (var i = 0; i < steps.Count; i++) steps[i] = new(steps[i].Start + seconds, steps[i].End + seconds, steps[i].Tween);
        lastStart += seconds;
        length += seconds;
        return this;
    }

    internal override void Forget()
    {
        base.Forget();
        place = -1;
        arrived = 0;
        foreach (var step in steps) step.Tween.Forget();
    }

    private protected override bool LoopsCall => base.LoopsCall || steps.Exists(static step => step.Tween.CallsAnything);

    private protected override bool Show(double share, bool quietly)
    {
        var (from, to) = (place, Math.Clamp(share, 0, 1) * length);
        place = to;
        return to >= from ? GoForward(to, quietly) : GoBack(to, quietly);
    }

    private protected override void PutBack()
    {
        place = -1;
        arrived = 0;
        for (var i = steps.Count - 1; i >= 0; i--) steps[i].Tween.Seek(-1, quietly: true);
    }

    bool GoForward(double to, bool quietly)
    {
        while (arrived < steps.Count && steps[arrived].Tween.HasArrived) arrived++;
        for (var i = arrived; i < steps.Count && steps[i].Start <= to; i++)
            if (!steps[i].Tween.HasArrived && !steps[i].Seek(to, quietly)) return false;
        return true;
    }

    bool GoBack(double to, bool quietly)
    {
        arrived = 0;
        for (var i = steps.Count - 1; i >= 0; i--)
            if (steps[i].End > to && steps[i].Tween.IsUnderway && !steps[i].Seek(to, quietly)) return false;
        return true;
    }

    readonly record struct Step(double Start, double End, Tween Tween)
    {
        public bool Seek(double time, bool quietly) =>
            Tween.Seek(time >= End ? Tween.FullLength : (time - Start) * Tween.Speed, quietly);
    }
}
