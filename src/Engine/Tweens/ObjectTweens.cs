using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Tweens of an object's placement; they end quietly with the object.</summary>
public static class ObjectTweens
{
    extension(SceneObject item)
    {
        public ValueTween<Vector2> TweenPosition(Vector2 to, float seconds) =>
            Tween.To(() => item.Position, value => item.Position = value, to, seconds).BoundTo(item);

        public ValueTween<float> TweenPositionY(float to, float seconds) =>
            Tween.To(() => item.Position.Y, value => item.Position = item.Position with { Y = value }, to, seconds).BoundTo(item);

        public ValueTween<Vector2> TweenPositionBy(Vector2 by, float seconds) =>
            Tween.By(() => item.Position, value => item.Position = value, by, seconds).BoundTo(item);

        public ValueTween<Vector2> TweenLocalPosition(Vector2 to, float seconds) =>
            Tween.To(() => item.LocalPosition, value => item.LocalPosition = value, to, seconds).BoundTo(item);

        public ValueTween<float> TweenLocalPositionY(float to, float seconds) =>
            Tween.To(() => item.LocalPosition.Y, value => item.LocalPosition = item.LocalPosition with { Y = value }, to, seconds)
                .BoundTo(item);

        public ValueTween<Vector2> TweenLocalPositionBy(Vector2 by, float seconds) =>
            Tween.By(() => item.LocalPosition, value => item.LocalPosition = value, by, seconds).BoundTo(item);

        public ValueTween<Vector2> TweenScale(float to, float seconds) => item.TweenScale(new Vector2(to), seconds);

        public ValueTween<Vector2> TweenScale(Vector2 to, float seconds) =>
            Tween.To(() => item.LocalScale, value => item.LocalScale = value, to, seconds).BoundTo(item);

        public ValueTween<float> TweenScaleX(float to, float seconds) =>
            Tween.To(() => item.LocalScale.X, value => item.LocalScale = item.LocalScale with { X = value }, to, seconds).BoundTo(item);

        public ValueTween<float> TweenScaleY(float to, float seconds) =>
            Tween.To(() => item.LocalScale.Y, value => item.LocalScale = item.LocalScale with { Y = value }, to, seconds).BoundTo(item);

        /// <summary>Turns in the world, by the shortest way.</summary>
        public ValueTween<float> TweenRotation(float to, float seconds) =>
            Tween.Turn(() => item.Rotation, value => item.Rotation = value, to, seconds).BoundTo(item);

        /// <summary>Turns within the parent, by the shortest way.</summary>
        public ValueTween<float> TweenLocalRotation(float to, float seconds) =>
            Tween.Turn(() => item.LocalRotation, value => item.LocalRotation = value, to, seconds).BoundTo(item);

        /// <summary>Turns by any amount, counter-clockwise.</summary>
        public ValueTween<float> TweenRotationBy(float degrees, float seconds) =>
            Tween.By(() => item.LocalRotation, value => item.LocalRotation = value, degrees, seconds).BoundTo(item);

        public ValueTween<Vector2> PunchScale(Vector2 strength, float seconds, int swings = 10, float elasticity = 1) =>
            Tween.Punch(() => item.LocalScale, value => item.LocalScale = value, strength, seconds, swings, elasticity).BoundTo(item);

        public ValueTween<Vector2> ShakePosition(
            float seconds, Vector2 strength, int perSecond = 10, float randomness = 90, bool fadeOut = true) =>
            Tween.Shake(() => item.LocalPosition, value => item.LocalPosition = value, seconds, strength, perSecond, randomness, fadeOut)
                .BoundTo(item);
    }
}
