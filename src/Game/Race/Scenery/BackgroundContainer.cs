using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The sky and the far country behind a track, as the camera sees them.</summary>
public sealed class BackgroundContainer(Planet planet, Camera camera, Surface? surface = null) : Component, IBeforeDraw
{
    static readonly string[] Pictures = ["sky", "layer1", "layer2", "layer3", "layer4"];

    /// <summary>The pictures are 1024 units high and fill the view, which shows 1280 elsewhere.</summary>
    const float Detail = 1.25f;

    /// <summary>Puts the landmark in the middle of the pictures beside the rover in the first garage, not right behind it.</summary>
    const float Start = -36;

    /// <summary>Metres of the way down that count at most: any more would lift the far country over the sky.</summary>
    const float Deepest = 10;

    readonly BackdropLayer[] layers = new BackdropLayer[Pictures.Length];
    float way = Start, aside;
    float? lastX;

    /// <summary>The share of the camera's way that each picture moves, the sky first.</summary>
    public float[] Sideways { get; set; } = [0, 0.05f, 0.12f, 0.25f, 0.45f];

    public float[] Upwards { get; set; } = [0, 0.05f / 3, 0.12f / 3, 0.25f / 3, 0.45f / 3];

    /// <summary>The lowest ground between two places, which hides what lies below it; none if it isn't known.</summary>
    public Func<float, float, float>? GroundBetween { get; set; } = surface is null ? null : surface.SolidBetween;

    /// <summary>Shows another place of the far country, in metres along it, and of the sky.</summary>
    public void GoTo(float vista)
    {
        way = Start + vista;
        aside = 2 * MathF.Sin(vista / 100);
    }

    /// <summary>Doesn't count the camera's way until the next picture.</summary>
    public void Reset() => lastX = null;

    protected override void OnCreated()
    {
        Func<float, float, float> nearer = (left, right) => GroundBetween?.Invoke(left, right) ?? float.MinValue;
        for (var i = layers.Length - 1; i >= 0; i--)
        {
            var sprite = App.Assets.Pattern(planet.Art(Pictures[i]), detail: Detail);
            layers[i] = new SceneObject(Pictures[i], Object).Add(new BackdropLayer(sprite, nearer));
            nearer = layers[i].HidesBetween;
            layers[i].SortingLayer = i == 0 ? DrawOrder.Sky : DrawOrder.Backdrop;
            layers[i].SortingOrder = i;
        }
    }

    public void BeforeDraw()
    {
        var view = camera.View;
        var place = camera.Object.Position;
        way += place.X - (lastX ?? place.X);
        lastX = place.X;
        var altitude = place.Y < 0 ? Deepest * MathF.Tanh(place.Y / Deepest) : place.Y;
        layers[0].Fill(view, aside);
        for (var i = 1; i < layers.Length; i++) layers[i].Follow(view, new(way * Sideways[i], altitude * Upwards[i]));
    }
}
