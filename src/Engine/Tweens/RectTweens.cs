using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// Tweens of an interface object's rectangle; they end quietly with it. An item of a row, column or grid can change its size
/// and scale, but its place is the layout's: move a piece inside it instead.
/// </summary>
public static class RectTweens
{
    extension(Rect rect)
    {
        public ValueTween<Vector2> TweenAnchoredPosition(Vector2 to, float seconds) =>
            Tween.To(() => rect.AnchoredPosition, value => rect.AnchoredPosition = value, to, seconds).BoundTo(rect);

        public ValueTween<float> TweenAnchoredX(float to, float seconds) =>
            Tween.To(() => rect.AnchoredPosition.X, value => rect.AnchoredPosition = rect.AnchoredPosition with { X = value }, to, seconds)
                .BoundTo(rect);

        public ValueTween<float> TweenAnchoredY(float to, float seconds) =>
            Tween.To(() => rect.AnchoredPosition.Y, value => rect.AnchoredPosition = rect.AnchoredPosition with { Y = value }, to, seconds)
                .BoundTo(rect);

        public ValueTween<Vector2> TweenAnchoredPositionBy(Vector2 by, float seconds) =>
            Tween.By(() => rect.AnchoredPosition, value => rect.AnchoredPosition = value, by, seconds).BoundTo(rect);

        public ValueTween<Vector2> TweenAnchorMin(Vector2 to, float seconds) =>
            Tween.To(() => rect.AnchorMin, value => rect.AnchorMin = value, to, seconds).BoundTo(rect);

        public ValueTween<Vector2> TweenAnchorMax(Vector2 to, float seconds) =>
            Tween.To(() => rect.AnchorMax, value => rect.AnchorMax = value, to, seconds).BoundTo(rect);

        public ValueTween<Vector2> TweenSize(Vector2 to, float seconds) =>
            Tween.To(() => rect.Size, value => rect.Sized(value.X, value.Y), to, seconds).BoundTo(rect);

        public ValueTween<float> TweenWidth(float to, float seconds) =>
            Tween.To(() => rect.Width, value => rect.Sized(width: value), to, seconds).BoundTo(rect);

        public ValueTween<float> TweenHeight(float to, float seconds) =>
            Tween.To(() => rect.Height, value => rect.Sized(height: value), to, seconds).BoundTo(rect);
    }
}
