using System.Numerics;
using R3;

namespace Dunetrekka.Engine;

/// <summary>Keys, pointers, wheel and typed text as of this frame. Hosts and tests feed it between frames.</summary>
public sealed class Input
{
    readonly HashSet<Key> down = [];
    readonly HashSet<Key> wentDown = [];
    readonly HashSet<Key> wentUp = [];
    readonly List<Pointer> pointers = [new(Pointer.LeftButton), new(Pointer.RightButton), new(Pointer.MiddleButton)];
    int holds;

    /// <summary>While off, only the first finger counts.</summary>
    public bool MultiTouch { get; set; } = true;

    public IReadOnlyList<Pointer> Pointers => pointers;

    /// <summary>The mouse with its left button, or the first finger.</summary>
    public Pointer Primary => pointers[0];

    /// <summary>Wheel steps of this frame; up and right are positive.</summary>
    public Vector2 Scroll { get; private set; }

    /// <summary>Characters typed in this frame.</summary>
    public string Typed { get; private set; } = "";

    public bool IsDown(Key key) => down.Contains(key) && !IsHeldBack(key);

    public bool WentDown(Key key) => wentDown.Contains(key) && !IsHeldBack(key);

    public bool WentUp(Key key) => wentUp.Contains(key) && !IsHeldBack(key);

    /// <summary>How a key stands, even while it is held back.</summary>
    public (bool IsDown, bool WentDown) Raw(Key key) => (down.Contains(key), wentDown.Contains(key));

    /// <summary>Until the handle is disposed, only <see cref="Raw"/> tells of other keys than Escape and F1.</summary>
    public IDisposable HoldKeysBack()
    {
        holds++;
        return Disposable.Create(() => holds--);
    }

    public void SetKey(Key key, bool isDown)
    {
        if (isDown ? !down.Add(key) : !down.Remove(key)) return;
        (isDown ? wentDown : wentUp).Add(key);
    }

    public void SetPointer(int id, Vector2 position, bool isDown)
    {
        while (pointers.Count <= id) pointers.Add(new(pointers.Count));
        if (!MultiTouch && isDown && id > Pointer.MiddleButton) return;
        var pointer = pointers[id];
        pointer.Position = position;
        if (pointer.IsDown == isDown) return;
        pointer.IsDown = isDown;
        if (isDown) pointer.WentDown = true;
        else pointer.WentUp = true;
    }

    public void AddScroll(Vector2 steps) => Scroll += steps;

    public void Type(string text) => Typed += text;

    /// <summary>Lets go of everything, as when the window loses the focus.</summary>
    public void ReleaseAll()
    {
        foreach (var key in down.ToArray()) SetKey(key, false);
        foreach (var pointer in pointers)
        {
            pointer.WasInterrupted |= pointer.IsDown;
            SetPointer(pointer.Id, pointer.Position, false);
        }
    }

    internal void EndFrame()
    {
        wentDown.Clear();
        wentUp.Clear();
        foreach (var pointer in pointers) pointer.WentDown = pointer.WentUp = pointer.WasInterrupted = false;
        Scroll = Vector2.Zero;
        Typed = "";
    }

    bool IsHeldBack(Key key) => holds > 0 && key is not (Key.Escape or Key.F1);
}
