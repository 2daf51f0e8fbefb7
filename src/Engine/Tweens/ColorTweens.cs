namespace Dunetrekka.Engine;

/// <summary>Tweens of colour and alpha; they end quietly with the component.</summary>
public static class ColorTweens
{
    extension(Graphic graphic)
    {
        public ValueTween<Color> TweenColor(Color to, float seconds) =>
            Tween.To(() => graphic.Color, value => graphic.Color = value, to, seconds).BoundTo(graphic);

        public ValueTween<float> TweenAlpha(float to, float seconds) =>
            Tween.To(() => graphic.Color.A, value => graphic.Color = graphic.Color.WithAlpha(value), to, seconds).BoundTo(graphic);
    }

    extension(Group group)
    {
        public ValueTween<float> TweenAlpha(float to, float seconds) =>
            Tween.To(() => group.Alpha, value => group.Alpha = value, to, seconds).BoundTo(group);
    }

    extension(Renderer renderer)
    {
        public ValueTween<Color> TweenColor(Color to, float seconds) =>
            Tween.To(() => renderer.Color, value => renderer.Color = value, to, seconds).BoundTo(renderer);

        public ValueTween<float> TweenAlpha(float to, float seconds) =>
            Tween.To(() => renderer.Color.A, value => renderer.Color = renderer.Color.WithAlpha(value), to, seconds).BoundTo(renderer);
    }
}
