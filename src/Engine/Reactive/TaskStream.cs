using R3;

namespace Dunetrekka.Engine;

sealed class TaskStream<T> : Observable<T>
{
    readonly Subject<T> waiting = new();
    readonly Task<T> task;
    bool isOver;

    public TaskStream(Task<T> task)
    {
        this.task = task;
        Deliver();
    }

    protected override IDisposable SubscribeCore(Observer<T> observer) =>
        (isOver ? task.ToObservable() : waiting).Subscribe(observer);

    async void Deliver()
    {
        try
        {
            var result = await task;
            isOver = true;
            waiting.OnNext(result);
            waiting.OnCompleted();
        }
        catch (Exception error)
        {
            isOver = true;
            waiting.OnCompleted(error);
        }
    }
}
