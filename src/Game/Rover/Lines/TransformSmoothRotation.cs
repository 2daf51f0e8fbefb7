namespace Dunetrekka.Game;

/// <summary>Turns its object after another one, a little late, so that it misses that one's jolts.</summary>
/// <param name="smoothing">The share of the missing angle that is made up in a second.</param>
public sealed class TransformSmoothRotation(SceneObject source, float smoothing = 10) : Component, IBeforeDraw
{
    float rotation;

    public SceneObject SourceTransform { get; set; } = source;

    public void BeforeDraw() =>
        Object.Rotation = rotation += Angle.Between(rotation, SourceTransform.Rotation) * MathF.Min(smoothing * App.Time.Delta, 1);

    protected override void OnCreated() => rotation = SourceTransform.Rotation;
}
