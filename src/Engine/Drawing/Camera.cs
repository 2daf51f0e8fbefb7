using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Looks at the world from its object's position, turned with it, and draws it to the screen or into a texture.</summary>
public sealed class Camera : Component
{
    /// <summary>The whole picture, which <see cref="FromClip"/> lays over the world.</summary>
    internal static readonly Bounds ClipSpace = new(-Vector2.One, Vector2.One);

    Texture? lightTexture;

    /// <summary>Half the height of the view, in metres.</summary>
    public float Size { get; set; } = 5;

    /// <summary>Bit set of the object layers that it shows.</summary>
    public uint CullingMask { get; set; } = LayerMask.All;

    /// <summary>Fills the picture first; none draws over what is there.</summary>
    public Color? Background { get; set; } = Color.Black;

    /// <summary>Cameras draw in this order.</summary>
    public int Depth { get; set; }

    /// <summary>A texture to draw into instead of the screen.</summary>
    public Texture? Target { get; set; }

    public Vector2 PixelSize => Target is null ? App.Screen.Size : new(Target.Width, Target.Height);

    public float Aspect => PixelSize.X / PixelSize.Y;

    /// <summary>The upright box around all that the camera sees.</summary>
    public Bounds View => ClipSpace.Transform(FromClip);

    public Vector2 WorldToScreen(Vector2 point) => WorldToViewport(point) * PixelSize;

    public Vector2 ScreenToWorld(Vector2 pixel) => Vector2.Transform(pixel / PixelSize * 2 - Vector2.One, FromClip);

    /// <summary>From 0, 0 at the lower left to 1, 1 at the upper right.</summary>
    public Vector2 WorldToViewport(Vector2 point) => (Vector2.Transform(point, ToClip) + Vector2.One) / 2;

    /// <summary>From the world to −1..1 across the picture.</summary>
    internal Matrix3x2 ToClip => Matrix3x2.CreateTranslation(-Object.Position)
        * Matrix3x2.CreateRotation(-Angle.ToRadians(Object.Rotation)) * Matrix3x2.CreateScale(1 / (Size * Aspect), 1 / Size);

    internal Matrix3x2 FromClip => Matrix3x2.CreateScale(Size * Aspect, Size)
        * Matrix3x2.CreateRotation(Angle.ToRadians(Object.Rotation)) * Matrix3x2.CreateTranslation(Object.Position);

    protected override void OnEnabled() => App.Drawing.Add(this);

    protected override void OnDisabled()
    {
        App.Drawing.Remove(this);
        lightTexture?.Dispose();
        lightTexture = null;
    }

    /// <summary>Holds the light that falls on what the camera sees, at half the picture's size.</summary>
    internal Texture LightTexture()
    {
        var (width, height) = ((int)PixelSize.X / 2 + 1, (int)PixelSize.Y / 2 + 1);
        if (lightTexture?.Width == width && lightTexture.Height == height) return lightTexture;
        lightTexture?.Dispose();
        return lightTexture = new(width, height, isTarget: true);
    }
}
