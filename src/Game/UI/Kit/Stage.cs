namespace Dunetrekka.Game;

/// <summary>
/// The part of the root canvas that windows are laid out in: 1280 high, 1920 to 2276 wide, in the middle of the screen.
/// Backgrounds belong on the canvas itself, which reaches to the edges.
/// </summary>
public sealed class Stage : Component, ILayout
{
    public const float Height = 1280, NarrowestWidth = 1920, WidestWidth = 2276;

    protected override void OnCreated() => Fit();

    void ILayout.Arrange(int axis)
    {
        if (axis == 0) Fit();
    }

    void Fit() => Object.Rect!.Size = new(Math.Clamp(Object.Parent!.Rect!.Width, NarrowestWidth, WidestWidth), Height);
}
