namespace Dunetrekka.Engine;

/// <summary>
/// Lights the world around its object, or all of it. As long as no light is on, everything shows its own colours;
/// lights together can double them.
/// </summary>
public sealed class Light : Component
{
    public Color Color { get; set; } = Color.White;

    public float Intensity { get; set; } = 1;

    /// <summary>In metres; none lights the whole world evenly.</summary>
    public float? Radius { get; set; }

    /// <summary>Opening in degrees of the cone that shines to the object's right.</summary>
    public float Spread { get; set; } = 360;

    protected override void OnEnabled() => App.Drawing.Lights.Add(this);

    protected override void OnDisabled() => App.Drawing.Lights.Remove(this);
}
