using R3;

namespace Dunetrekka.Engine;

public static class Streams
{
    /// <summary>Ends a subscription when a component or object is destroyed.</summary>
    public static T EndWith<T>(this T subscription, IMortal life) where T : IDisposable
    {
        if (life.IsDestroyed) subscription.Dispose();
        else life.Destroyed += subscription.Dispose;
        return subscription;
    }

    /// <summary>Runs an action once after some game time, if the component or object still exists by then.</summary>
    public static IDisposable After(this IMortal life, double seconds, Action action) =>
        Observable.Timer(TimeSpan.FromSeconds(seconds)).Subscribe(_ =>
        {
            if (life.IsAlive()) action();
        });

    /// <summary>The task's one result. Subscribers get it in the order of their coming, and later ones at once.</summary>
    public static Observable<T> ToStream<T>(this Task<T> task)
    {
        var waiting = new Subject<T>();
        var isOver = false;
        Deliver();
        return Observable.Defer(() => isOver ? task.ToObservable() : waiting);

        async void Deliver()
        {
            await Task.WhenAny(task);
            isOver = true;
            task.ToObservable().Subscribe(waiting.AsObserver());
        }
    }
}
