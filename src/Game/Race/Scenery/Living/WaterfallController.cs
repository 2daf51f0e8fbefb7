using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Water that falls from a crag behind the track, between two borders of foam.</summary>
public sealed class WaterfallController(Palette palette) : Component, IUpdate
{
    public const float HalfWidth = 2.2f;

    const float WaterSpeed = 0.2f, BorderSpeed = 0.15f, LeftBorderLead = 0.35f;

    /// <summary>Metres: where it leaves the crag, and how far its patterns are stretched.</summary>
    const float Height = 4.1f, PatternLength = 14, Width = 1.2f, BorderWidth = 0.3f;

    MeshRenderer water = null!, rightBorder = null!, leftBorder = null!;
    float waterScroll, borderScroll;

    public void Update()
    {
        waterScroll = (waterScroll + WaterSpeed * App.Time.Delta) % 1;
        borderScroll = (borderScroll + BorderSpeed * App.Time.Delta) % 1;
        water.TextureOffset = new(0, waterScroll);
        rightBorder.TextureOffset = new(0, borderScroll);
        leftBorder.TextureOffset = new(0, borderScroll + LeftBorderLead);
    }

    protected override void OnCreated()
    {
        const int BehindPlants = -20;
        Object.AddWorldPicture("waterfall#crag", order: BehindPlants, palette: palette).Effects = Planet.Haze;
        water = AddBand("waterfall_water", 0, Width, order: -9);
        rightBorder = AddBand("waterfall_border", Width / 2, BorderWidth, order: -8);
        leftBorder = AddBand("waterfall_border", -Width / 2, BorderWidth, order: -8);
        Object.AddWorldPicture("waterfall#front", order: BehindPlants + 5, palette: palette).Effects = Planet.Haze;
    }

    MeshRenderer AddBand(string pattern, float x, float width, int order)
    {
        Vector2[] corners = [new(0, 0), new(0, 1), new(1, 0), new(1, 1)];
        var band = new SceneObject(pattern, Object) { LocalPosition = new(x - width / 2, 0) }.Add(new MeshRenderer
        {
            Sprite = App.Assets.Pattern($"world/objects/{pattern}", palette, Planet.Detail), Effects = Planet.Haze,
            SortingLayer = DrawOrder.Decor, SortingOrder = order,
        });
        band.SetShape(
            [.. corners.Select(corner => corner * new Vector2(width, Height))],
            [.. corners.Select(corner => corner with { Y = corner.Y * Height / PatternLength })], Strip.Triangles(corners.Length));
        return band;
    }
}
