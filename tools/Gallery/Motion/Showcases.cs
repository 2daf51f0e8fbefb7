using System.Numerics;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>Boxes side by side, each with one motion that plays at first and again at a click on its name.</summary>
sealed class Showcases(int columns, Vector2 size)
{
    readonly Grid grid = Stand.MakeLandscape().AddChild<Stage>("Stage").AddGrid("Showcases", size, 16, columns).Pin(At.Center);

    /// <param name="build">Fills the box and returns what plays it.</param>
    public void Add<T>(Func<Rect, Action> build)
    {
        var name = typeof(T).Name;
        var panel = grid.AddRect(name).OnPanel();
        var box = panel.AddChild<ClipArea>("Box").Stretch(new(16, 16, 16, 96)).Object.Rect!;
        var play = build(box);
        panel.AddButton("Play", ButtonColor.Secondary).WithText(name, Texts.Section with { Size = 28 })
            .Dock(Edge.Bottom, 72, new(16)).OnClick(play);
        panel.After(0.3, play);
    }

    /// <summary>Ends the last sequence where it would end, and asks for a new one.</summary>
    public static Action Replay(Func<Tween?> begin)
    {
        Tween? last = null;
        return () =>
        {
            last?.Kill(complete: true);
            last = begin();
        };
    }

    public static Action SwitchOffAndOn(Component piece) => () =>
    {
        piece.Object.Active = false;
        piece.Object.Active = true;
    };
}
