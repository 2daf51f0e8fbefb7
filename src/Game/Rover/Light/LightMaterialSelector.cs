namespace Dunetrekka.Game;

/// <summary>Keeps a picture bright at night. It gets a light of its own, so that it keeps its place behind the rover.</summary>
public sealed class LightMaterialSelector(Renderer? targetRender) : Component
{
    const float ReachPerSize = 1.7f, LongestReach = 10;

    Light? light;

    public Color Color { get; init; } = new(0.62f, 0.58f, 0.42f);

    public void Select()
    {
        if (targetRender is null) return;
        if (!LightController.IsDay) light ??= AddLight(targetRender);
        light?.Enabled = !LightController.IsDay;
    }

    protected override void OnEnabled() => Select();

    Light AddLight(Renderer picture)
    {
        var bounds = picture.WorldBounds;
        var size = MathF.Max(bounds.Width, bounds.Height);
        return new SceneObject("Light", picture.Object) { Position = bounds.Center }
            .Add(new Light { Color = Color, Radius = size / 2 + MathF.Min(size * ReachPerSize, LongestReach) });
    }
}
