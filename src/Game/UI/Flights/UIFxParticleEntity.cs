using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>One flying icon, with a picture behind it if it wants one.</summary>
public sealed class UIFxParticleEntity(Image background, Image foreground) : Component, UIPool.IPoolObject
{
    public static UIFxParticleEntity Make(Component parent)
    {
        var particle = parent.AddRect("Particle");
        var background = particle.AddImage("Back", null);
        var foreground = particle.AddImage("Icon", null);
        return particle.Object.Add(new UIFxParticleEntity(background, foreground));
    }

    /// <summary>Sets the icon and the picture behind it. Each takes the size of its sprite.</summary>
    public void SetSprite(Sprite? foregroundMaskSprite, Sprite? backgroundSprite)
    {
        Show(foreground, foregroundMaskSprite);
        Show(background, backgroundSprite);
    }

    public void SetPreserveAspect(bool preserves) => foreground.PreservesAspect = preserves;

    public void Flip(bool flip) => foreground.IsFlippedX = flip;

    public void Rotate(float angle) => foreground.Object.LocalRotation = angle;

    public void SetSize(Vector2 size) => foreground.Rect.Size = size;

    public void SetBackSize(Vector2 size) => background.Rect.Size = size;

    public Vector2 GetSize() => foreground.Rect.Size;

    public void SetAlpha(float alpha) => foreground.Color = background.Color = Color.White.WithAlpha(alpha);

    /// <summary>How white the icon is.</summary>
    public void SetAlphaOfBlink(float alpha) => foreground.Effects = new(Flash: alpha);

    public void ResetObject()
    {
        Object.LocalPosition = Vector2.Zero;
        Object.LocalRotation = 0;
        Object.LocalScale = Vector2.One;
        SetSprite(null, null);
        SetAlpha(1);
        SetAlphaOfBlink(0);
    }

    static void Show(Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Object.Active = sprite is not null;
        image.SetNativeSize();
    }
}
