using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// The picture of a list item on its way to the panel's edge. It takes on the size that the part will have there, and stands in for
/// the first copy of a part until that one's own pictures are drawn.
/// </summary>
sealed class CarriedIcon : Component, IUpdate
{
    /// <summary>Share of what is missing that is made up in a second.</summary>
    const float Pace = 22;

    const float SlideBackTime = 0.15f;

    Image source = null!;
    PointerEvent pointer = null!;
    Vector2 lag;
    RoverModelElement? part;
    Task? drawing;

    /// <summary>How large it is, against the part on the grid.</summary>
    public float Size => Object.Scale.X / PixelsPerUnit;

    /// <summary>Pixels for each unit of the art of parts on the grid.</summary>
    static float PixelsPerUnit => App.Screen.Size.Y / (2 * CameraManager.Instance.EngineCamera.Size) / Sprite.UnitsPerMetre;

    float ScaleOnCard
    {
        get
        {
            var fit = source.Rect.WorldArea.Size / source.Sprite!.Size;
            return Math.Min(fit.X, fit.Y) / Object.Parent!.Scale.X;
        }
    }

    public static CarriedIcon Take(Image source, PointerEvent pointer)
    {
        var image = UIManager.Instance.EffectsLayer.AddImage("Carried", source.Sprite);
        var icon = image.Object.Add(new CarriedIcon { source = source, pointer = pointer, lag = source.Rect.WorldCenter - pointer.Position });
        icon.Object.Position = source.Rect.WorldCenter;
        icon.Object.LocalScale = new(icon.ScaleOnCard);
        return icon;
    }

    public void Update()
    {
        if (drawing is not null)
        {
            FollowPart();
            return;
        }
        var left = MathF.Exp(-Pace * App.Time.RealDelta);
        lag *= left;
        Object.Position = pointer.Position + lag;
        Object.LocalScale = Vector2.Lerp(new(ScaleFor(RoverModelElement.ZOOM_DND_ELEMENT)), Object.LocalScale, left);
    }

    /// <summary>Lets the part that was lifted go on from where the icon is, and vanishes as soon as the part can be seen.</summary>
    public void Become(RoverModelElement part)
    {
        part.GlideFrom(CameraManager.Instance.EngineCamera.ScreenToWorld(pointer.Position + lag));
        part.GrowFrom(Size);
        this.part = part;
        drawing = App.Assets.Drawing(part.ModelSprites.Select(picture => picture.Sprite).OfType<Sprite>());
        FollowPart();
    }

    public void SlideBack(Action arrived)
    {
        Enabled = false;
        new Sequence()
            .Join(Object.TweenPosition(source.Rect.WorldCenter, SlideBackTime))
            .Join(Object.TweenScale(ScaleOnCard, SlideBackTime))
            .Append(arrived).Append(Object.Destroy).InRealTime();
    }

    void FollowPart()
    {
        if (drawing!.IsCompleted || !part.IsAlive())
        {
            Object.DestroyNow();
            return;
        }
        Object.Position = CameraManager.Instance.EngineCamera.WorldToScreen(part.ModelContainer.Position);
        Object.LocalScale = new(ScaleFor(part.ModelContainer.LocalScale.X));
    }

    /// <param name="zoom">Of a part on the grid.</param>
    float ScaleFor(float zoom) => zoom * PixelsPerUnit / Object.Parent!.Scale.X;
}
