namespace Dunetrekka.Engine;

/// <summary>How a tween gets from one time to another.</summary>
public abstract partial class Tween
{
    double position;
    int loop;
    bool underway;

    internal bool IsUnderway => underway;

    internal bool HasArrived => underway && position >= FullLength;

    /// <summary>Moves to a time after the start, forwards or back. False when a callback sent the tween elsewhere.</summary>
    internal bool Seek(double time, bool quietly = false)
    {
        if (!IsActive || HasLife == false) return true;
        if (time < 0)
        {
            if (underway) PutBack();
            position = time;
            loop = 0;
            underway = false;
            return true;
        }

        var (length, full) = (Length, FullLength);
        var arrives = time >= full && !HasArrived;
        position = Math.Min(time, full);
        if (!underway)
        {
            underway = true;
            if (!Call(Started, quietly)) return false;
        }

        var target = length > 0 ? (int)Math.Min(position / length, Times - 1) : 0;
        while (loop < target)
            if (!FinishLoop(quietly)) return false;
        while (loop > target)
            if (!ReturnToLoopBefore(quietly)) return false;

        var share = position >= full ? 1 : position / length - loop;
        return Show(Eased(share), quietly) && Call(Updated, quietly)
            && (!arrives || Call(StepCompleted, quietly) && Call(Completed, quietly));
    }

    /// <summary>Shows a share of the way, in one loop. False when a callback sent the tween elsewhere.</summary>
    private protected abstract bool Show(double share, bool quietly);

    /// <summary>Puts back everything as it was before the start.</summary>
    private protected abstract void PutBack();

    /// <summary>Stands before its start without putting anything back, and reads its start values anew.</summary>
    internal virtual void Forget()
    {
        underway = false;
        loop = 0;
    }

    /// <summary>Keeps the share that is done while the length changes.</summary>
    private protected void Stretch(double by)
    {
        if (underway) position *= by;
    }

    /// <summary>Whether every loop calls something.</summary>
    private protected virtual bool LoopsCall => StepCompleted is not null;

    internal bool CallsAnything => LoopsCall || (Started ?? Updated ?? Completed) is not null;

    /// <summary>Takes the present loop for the last one, as there may be a hundred thousand of them.</summary>
    void SkipSilentLoops()
    {
        if (LoopsCall) return;
        var left = Times - 1 - loop;
        loop += IsYoyo ? left - left % 2 : left;
    }

    bool FinishLoop(bool quietly)
    {
        if (!Show(Eased(1), quietly) || !Call(StepCompleted, quietly)) return false;
        loop++;
        if (!IsYoyo || loop % 2 == 0) PutBack();
        return true;
    }

    bool ReturnToLoopBefore(bool quietly)
    {
        if (!Show(Eased(0), quietly)) return false;
        loop--;
        return Show(Eased(1), quietly: true);
    }

    double Eased(double share) => Ease.At(IsYoyo && loop % 2 == 1 ? 1 - share : share);
}
