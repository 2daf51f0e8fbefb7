namespace Dunetrekka.Game;

public static class TweenSequenceHelper
{
    /// <summary>Plays a sequence and waits for it to stop.</summary>
    public static Wait PlayAndWait(this Sequence sequence)
    {
        sequence.Play();
        return Wait.Ending(sequence);
    }

    /// <param name="interrupt">Jumps to the end with all callbacks, and tells whether it was still playing.</param>
    public static Wait PlayAndWait(this Sequence sequence, out Func<bool> interrupt)
    {
        interrupt = () =>
        {
            var wasPlaying = sequence.IsPlaying;
            sequence.Complete();
            return wasPlaying;
        };
        return sequence.PlayAndWait();
    }

    public static Wait WaitWhileEnabled(this SceneObject thing) => Wait.Until(() => !thing.ActiveInTree);
}
