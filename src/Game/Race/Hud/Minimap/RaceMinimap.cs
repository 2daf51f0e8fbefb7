using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The rover's surroundings as a second camera sees their <see cref="MinimapShapes"/>, with marks on the picture.</summary>
public sealed class RaceMinimap(Picture picture, Rect roverPointer, Rect finishPointer, Rect recordPointer, Rect failPointer)
    : Component, IBeforeDraw
{
    /// <summary>Metres.</summary>
    const float ViewWidth = 120;

    /// <summary>Metres of ground that should be seen, and how much lower the view reaches for them below a rover high up.</summary>
    const float GroundWidth = 10, GroundHeight = 1.5f, Descent = 12;

    /// <summary>The share a second by which the view widens.</summary>
    const float Pace = 8;

    /// <summary>The share of the picture from its middle up to which a mark is shown.</summary>
    const float Reach = 0.55f;

    /// <summary>The texture is finer than the screen, which smoothes its edges.</summary>
    const float Fineness = 2;

    static readonly Vector2 OffsetFromRover = new(10, 0.5f);

    Camera camera = null!;
    float lower;

    public float MinimapAspectRatio => picture.Rect.Width / picture.Rect.Height;

    float UsualSize => ViewWidth / MinimapAspectRatio / 2;

    public void BeforeDraw()
    {
        FitTexture();
        if (RoverBlackBox.Instance is not { } rover) return;
        var track = TrackController.Instance;
        Look(rover.Object.Position + OffsetFromRover);
        Place(roverPointer, rover.Object.Position);
        Place(finishPointer, track.TrackObjectsController?.Finish?.Position, movesVertically: false);
        Place(recordPointer, track.BestMileagePointer is { ShowOnMinimap: true } record ? record.GroundPosition : null);
        Place(failPointer, track.LastFailPointer is { ShowOnMinimap: true } fail ? fail.GroundPosition : null);
    }

    protected override void OnCreated() => camera = new SceneObject("Camera", Object).Add(new Camera
    {
        Size = UsualSize, CullingMask = LayerMask.Of(LayerPresets.Minimap), Background = Colors.Sunk, Depth = -1,
    });

    protected override void OnEnabled()
    {
        FitTexture();
        roverPointer.Object.Active = finishPointer.Object.Active = recordPointer.Object.Active = failPointer.Object.Active = false;
    }

    protected override void OnDestroyed() => picture.Texture?.Dispose();

    /// <summary>Widens the view to the left and downwards, as no more may have been laid on the right.</summary>
    void Look(Vector2 middle)
    {
        var lacking = middle.Y - UsualSize + GroundHeight - HighestGround(middle.X);
        // Ground that has just been reached would be no more than a line.
        lower = float.Lerp(Math.Clamp(lacking * 1.5f, 0, Descent), lower, MathF.Exp(-Pace * App.Time.Delta));
        camera.Size = UsualSize + lower / 2;
        camera.Object.Position = middle - new Vector2(MinimapAspectRatio, 1) * lower / 2;
    }

    static float HighestGround(float middle)
    {
        var highest = float.MinValue;
        for (var x = middle - ViewWidth / 2; x < middle + ViewWidth / 2; x += GroundWidth)
            highest = MathF.Max(highest, TrackController.Instance.SolidBetween(x, x + GroundWidth));
        return highest;
    }

    void FitTexture()
    {
        var size = Vector2.Max(picture.Rect.Size * (Fineness * App.Screen.Size.Y / Stage.Height), Vector2.One);
        if (picture.Texture?.Width == (int)size.X) return;
        picture.Texture?.Dispose();
        picture.Texture = camera.Target = new((int)size.X, (int)size.Y, isTarget: true);
    }

    void Place(Rect mark, Vector2? point, bool movesVertically = true)
    {
        var share = (point - camera.Object.Position) / (new Vector2(MinimapAspectRatio, 1) * 2 * camera.Size) ?? default;
        if (!movesVertically) share.Y = 0;
        mark.Object.Active = point is not null && share.Y <= Reach && MathF.Abs(share.X) <= Reach;
        if (mark.Object.Active) mark.AnchoredPosition = share with { Y = MathF.Max(share.Y, -0.5f) } * picture.Rect.Size;
    }
}
