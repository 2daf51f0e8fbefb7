namespace Dunetrekka.Game;

/// <summary>One step of an animation, for whatever property it is given.</summary>
public sealed record SequenceData<T>(T StartValue, T EndValue, float Duration, Ease Ease = default)
{
    /// <param name="starter">Gets the start value when the step begins. Without one, the step goes on from how things stand.</param>
    public Sequence GetSequence(Action<T>? starter, Func<T, float, Tween> tweener) =>
        new Sequence().Append(() => starter?.Invoke(StartValue)).Append(tweener(EndValue, Duration).Eased(Ease));

    public Sequence GetSequence<TArgument>(Action<T>? starter, Func<T, float, TArgument, Tween> tweener, TArgument argument) =>
        GetSequence(starter, (end, duration) => tweener(end, duration, argument));
}
