using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// What the mouse's buttons did since the last frame, and where. A frame hears of one change of each button, at its own place:
/// however slow the frames are, a click hits what was clicked, and a quick drag is none.
/// </summary>
sealed class MouseButtons
{
    readonly Queue<(int Pointer, bool IsDown, Vector2 Place)> changes = [];

    public void Add(int pointer, bool isDown, Vector2 place) => changes.Enqueue((pointer, isDown, place));

    public void Forget() => changes.Clear();

    /// <param name="position">Where the mouse is now.</param>
    /// <param name="isHeld">Whether a button is down now: a release outside the window may never be told.</param>
    public void Tell(Input input, Vector2 position, Func<int, bool> isHeld)
    {
        Span<bool> hasChanged = [false, false, false];
        while (changes.TryPeek(out var next) && !hasChanged[next.Pointer])
        {
            input.SetPointer(next.Pointer, next.Place, next.IsDown);
            hasChanged[next.Pointer] = true;
            changes.Dequeue();
        }
        for (var id = 0; id < hasChanged.Length; id++)
            if (!hasChanged[id]) input.SetPointer(id, position, input.Pointers[id].IsDown && (changes.Count > 0 || isHeld(id)));
    }
}
