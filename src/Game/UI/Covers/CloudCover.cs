using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Two banks of clouds that drift in from both sides, each as large as the screen.</summary>
sealed class CloudCover : Cover
{
    /// <summary>How far the ragged end of a bank reaches over its half.</summary>
    const float Overhang = 520;

    static readonly Vector2 Away = new(2, 0);
    static readonly Color White = Color.Hex("#FFFAEC");

    Rect left = null!, right = null!;

    public override float FadeSeconds => 1;

    public override bool IsWhole => left.IsAlive() && right.IsAlive();

    public override void Show(float share)
    {
        var shift = Away * (1 - share);
        (left.AnchorMin, left.AnchorMax) = (-shift, Vector2.One - shift);
        (right.AnchorMin, right.AnchorMax) = (shift, Vector2.One + shift);
    }

    protected override void OnCreated()
    {
        left = AddBank("Left", Edge.Right);
        right = AddBank("Right", Edge.Left);
        right.Object.GetBelow<Image>()!.IsFlippedX = true;
    }

    Rect AddBank(string name, Edge front)
    {
        var half = this.AddColor(name, White).Stretch();
        var clouds = half.AddImage("Clouds", App.Assets.Sprite("ui/title/clouds"));
        clouds.Dock(front, clouds.Rect.Width).Rect.TieTo(front, -Overhang, clouds.Rect.Width);
        return half.Rect;
    }
}
