using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>What interface exhibits stand on.</summary>
static class Ground
{
    public static readonly Color Teal = Color.Hex("#4E818F");

    public static Stage Lay(Color? color = null)
    {
        var canvas = App.Scenes.Active.Create("Canvas").Add<Canvas>();
        canvas.Object.Add<CanvasScaler>();
        canvas.AddColor("Ground", color ?? Teal).Stretch();
        return canvas.AddChild<Stage>("Stage");
    }

    /// <summary>A column with everything in the middle of the screen.</summary>
    public static Stack Column(float spacing = 40) => Lay().AddColumn("Exhibit", spacing, alignment: At.Left).Pin(At.Center);

    /// <summary>A piece with its name below it.</summary>
    public static T Captioned<T>(this Component row, string caption, Func<Component, T> add) where T : Component
    {
        var column = row.AddColumn(caption, 16);
        var piece = add(column);
        column.AddLabel("Caption", caption, Texts.Caption with { Color = Colors.Text });
        return piece;
    }
}
