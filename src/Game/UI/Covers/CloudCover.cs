using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Two banks of clouds that meet from both sides.</summary>
sealed class CloudCover : Cover
{
    static readonly Vector2 Away = new(2, 0);

    Rect left = null!, right = null!;

    public override float FadeSeconds => 1;

    public override void Show(float share)
    {
        var shift = Vector2.Lerp(Away, Vector2.Zero, share);
        Place(left, -shift);
        Place(right, shift);
    }

    protected override void OnCreated()
    {
        left = this.AddColor("Left", Color.Hex("#FFFAEC")).Stretch().Rect;
        right = this.AddColor("Right", Color.Hex("#FFFAEC")).Stretch().Rect;
    }

    static void Place(Rect half, Vector2 shift) => (half.AnchorMin, half.AnchorMax) = (shift, shift + Vector2.One);
}
