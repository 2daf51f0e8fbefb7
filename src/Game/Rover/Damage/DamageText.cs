using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A number that tumbles out of a damaged part and fades.</summary>
public sealed class DamageText : Component
{
    /// <summary>Newton seconds for a damage of 1.</summary>
    const float Push = 1.7f;

    /// <summary>Newton metre seconds at most.</summary>
    const float Spin = 0.05f;

    const float Height = 0.4f;

    Body body = null!;
    WorldText numbers = null!;

    public void Init(Vector2 forceDirection, int value, Color color)
    {
        numbers.Text = value.ToString();
        numbers.Color = color;
        Object.Add(new BoxCollider { Size = new(numbers.WorldBounds.Size.X, Height) });
        body.AddImpulse(forceDirection * Push * MathF.Pow(value, PhysicPresets.DAMAGE_TEXT_POWER));
        body.AddSpin(Spin * (App.Random.NextSingle() * 2 - 1));

        Object.LocalScale = Vector2.Zero;
        new Sequence()
            .Append(Object.TweenScale(1.5f, 0.3f)).Append(Object.TweenScale(1, 0.1f)).AppendInterval(1)
            .Append(Tween.To(() => numbers.Color, shade => numbers.Color = shade, color.WithAlpha(0), 0.2f).BoundTo(Object))
            .OnComplete(Object.Destroy);
    }

    protected override void OnCreated()
    {
        Object.Layer = LayerPresets.TransparentFX;
        numbers = Object.Add(new WorldText { Style = Texts.Button with { Size = 44, Color = Color.White, Wraps = false, Shrinks = false }, SortingLayer = DrawOrder.Labels });
        body = Object.Add(new Body { GravityScale = 0.7f });
    }
}
