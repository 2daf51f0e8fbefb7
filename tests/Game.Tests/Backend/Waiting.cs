namespace Dunetrekka.Game.Tests.Backend;

static class Waiting
{
    /// <summary>Runs frames until the task is done, and throws what it throws.</summary>
    public static T ResultOf<T>(this HeadlessHost host, Task<T> task, double atMostSeconds = 60)
    {
        Assert.True(host.StepUntil(() => task.IsCompleted, atMostSeconds), "The task didn't end.");
        return task.GetAwaiter().GetResult();
    }
}
