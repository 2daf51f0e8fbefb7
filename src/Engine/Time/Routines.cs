namespace Dunetrekka.Engine;

/// <summary>All running routines, resumed in the order of their start.</summary>
sealed class Routines
{
    readonly List<Routine> running = [];

    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        if (owner.IsDestroyed || !owner.Object.ActiveInTree) throw new InvalidOperationException($"{owner} can't start a routine while it is switched off.");
        var routine = new Routine(owner, steps);
        running.Add(routine);
        routine.Step();
        return routine;
    }

    public void StopAll(Component owner)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].Owner == owner) running[i].Stop();
    }

    public void Resume(Wait.Kind moment)
    {
        var count = running.Count;
        for (var i = 0; i < count; i++) running[i].Step(moment);
        running.RemoveAll(static routine => !routine.IsRunning);
    }
}
