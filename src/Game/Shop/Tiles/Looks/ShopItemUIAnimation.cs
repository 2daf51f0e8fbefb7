using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lights a heap by its rank among its kind, and lets it sparkle.</summary>
public sealed class ShopItemUIAnimation(
    Image background, Image shine, UIShopItemLabel label, ParticleSystem particles, ShopItemUIAnimation.ShopItemUIStruct[] looks) : Component
{
    const float SparkleSeconds = 0.5f, SweepSeconds = 0.3f;

    int index;

    /// <summary>Takes a look by its rank. Beyond the last one nothing changes.</summary>
    public void SetBackground(int index)
    {
        if (index >= looks.Length) return;
        var look = looks[this.index = index];
        background.Rect.Size = look.MainBackground;
        background.Color = look.MainColor;
        shine.Rect.Size = look.ShineBackground;
        shine.Color = look.ShineColor;
    }

    public void SetLabel(string labelTag)
    {
        label.Object.Active = labelTag != "";
        if (labelTag != "") label.SetLabel(labelTag);
    }

    /// <summary>The highlight. It takes no time on a tile with neither particles nor label.</summary>
    public Sequence GetSequence()
    {
        var sequence = new Sequence();
        var count = looks[index].ParticlesCount;
        if (count > 0) sequence.Append(() => EmitParticles(count)).AppendInterval(SparkleSeconds);
        if (label.Object.Active) sequence.Append(label.GetSequence(SweepSeconds));
        return sequence;
    }

    public void EmitParticles(int count) => particles.Emit(count);

    /// <summary>For trying looks out: makes the last one what the two lights are now.</summary>
    public void FillLast() =>
        looks[^1] = new(background.Rect.Size, background.Color, shine.Rect.Size, shine.Color, looks[^1].ParticlesCount);

    public readonly record struct ShopItemUIStruct(
        Vector2 MainBackground, Color MainColor, Vector2 ShineBackground, Color ShineColor, int ParticlesCount);
}
