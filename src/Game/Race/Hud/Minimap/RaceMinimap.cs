using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The rover's surroundings as a second camera sees their <see cref="MinimapShapes"/>, with marks on the picture.</summary>
public sealed class RaceMinimap(Picture picture, Rect roverPointer, Rect finishPointer, Rect recordPointer, Rect failPointer)
    : Component, IBeforeDraw
{
    /// <summary>Metres.</summary>
    const float ViewWidth = 120;

    /// <summary>Metres ahead of the middle in which the rover will land, and from one probe of the ground there to the next.</summary>
    const int LandingWidth = 56, ProbeStep = 4;

    /// <summary>Metres of ground that should be seen there above the lower edge, and how much lower the view reaches for them.</summary>
    const float GroundHeight = 1.5f, Descent = 12;

    /// <summary>Seconds in which the view widens.</summary>
    const float WideningTime = 0.25f;

    /// <summary>The share of the picture from its middle up to which a mark is shown.</summary>
    const float Reach = 0.55f;

    /// <summary>The texture is finer than the screen, which smoothes its edges.</summary>
    const float Fineness = 2;

    static readonly Vector2 OffsetFromRover = new(10, 0.5f);

    Camera camera = null!;
    float lower, lowering;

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
        var lacking = middle.Y - UsualSize + GroundHeight - GroundAhead(middle.X);
        // Ground that has just been reached would be no more than a line.
        lower = Smoothing.Damp(lower, Math.Clamp(lacking * 1.5f, 0, Descent), ref lowering, WideningTime, App.Time.Delta);
        camera.Size = UsualSize + lower / 2;
        camera.Object.Position = middle - new Vector2(MinimapAspectRatio, 1) * lower / 2;
    }

    /// <summary>
    /// The height that a quarter of the ground ahead reaches. The top of a hill alone doesn't tell where the rover will land, and neither does
    /// the floor of a pit, which it clears.
    /// </summary>
    static float GroundAhead(float middle)
    {
        Span<float> heights = stackalloc float[LandingWidth / ProbeStep];
        for (var i = 0; i < heights.Length; i++)
        {
            var x = middle + i * ProbeStep;
            heights[i] = TrackController.Instance.SolidBetween(x, x);
        }
        heights.Sort();
        return heights[heights.Length * 3 / 4];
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
