namespace Dunetrekka.Game;

/// <summary>Gives one rectangle the size of another, at the end of the frame in which it is switched on.</summary>
public sealed class ResizeByAnotherRectUI(Rect source, Rect target) : Component
{
    protected override void OnEnabled() => StartRoutine(AfterLayout());

    IEnumerator<Wait> AfterLayout()
    {
        yield return Wait.EndOfFrame;
        target.Sized(source.Width, source.Height);
    }
}
