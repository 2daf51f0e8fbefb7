using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The light behind a pack of money in its pop-up, by the pack's place in the shop.</summary>
public sealed class ApplyActionItemAnimation(Image background, Image shine, ApplyActionItemAnimation.ShopItemUIStruct[] looks) : Component
{
    /// <summary>The look that was last asked for.</summary>
    public int Index { get; private set; }

    /// <summary>Takes the look of a place in the shop; nothing changes for a place without one.</summary>
    public void SetBackground(int index)
    {
        Index = index;
        if (index >= looks.Length) return;
        var look = looks[index];
        background.Rect.Size = look.MainBackground;
        background.Color = look.MainColor;
        shine.Rect.Size = look.ShineBackground;
        shine.Color = look.ShineColor;
    }

    /// <summary>Makes what is seen now the last look.</summary>
    public void FillLast() => looks[^1] = looks[^1] with
    {
        MainBackground = background.Rect.Size,
        MainColor = background.Color,
        ShineBackground = shine.Rect.Size,
        ShineColor = shine.Color,
    };

    public readonly record struct ShopItemUIStruct(
        Vector2 MainBackgroundPos, Vector2 MainBackground, Color MainColor,
        Vector2 ShineBackgroundPos, Vector2 ShineBackground, Color ShineColor, int ParticlesCount);
}
