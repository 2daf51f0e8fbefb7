namespace Dunetrekka.Game;

/// <summary>
/// The part of the root canvas that windows are laid out in: 1280 high, 1920 to 2276 wide, in the middle of the screen, and
/// shrunk as a whole where the canvas has less room. Backgrounds belong on the canvas itself, which reaches to the edges.
/// </summary>
public sealed class Stage : Component, ILayout
{
    public const float Height = 1280, NarrowestWidth = 1920, WidestWidth = 2276;

    /// <summary>Reaches to the edges of a screen of any shape, at the same scale.</summary>
    public bool FillsScreen { get; init; }

    protected override void OnCreated() => Fit();

    void ILayout.Arrange(int axis)
    {
        if (axis == 0) Fit();
    }

    void Fit()
    {
        var room = Object.Parent!.Rect!.Size;
        var scale = Math.Min(1, Math.Min(room.X / NarrowestWidth, room.Y / Height));
        Object.LocalScale = new(scale);
        Object.Rect!.Size = FillsScreen ? room / scale : new(Math.Clamp(room.X / scale, NarrowestWidth, WidestWidth), Height);
    }
}
