namespace Dunetrekka.Game;

/// <summary>Carries the points of a belt along with a roller, without turning with it.</summary>
/// <param name="radius">Metres at which the belt runs round the axle.</param>
/// <param name="angles">Where it lies on the roller, in its order.</param>
public sealed class RoverPartTrackRoller(SceneObject target, float radius, params float[] angles) : Component, IBeforeDraw
{
    /// <summary>Runs before the belt.</summary>
    public override int Order => -1;

    public SceneObject[] RollerPoints =>
        field ??= [.. angles.Select(angle => new SceneObject("Point", Object) { LocalPosition = radius * Angle.Direction(angle) })];

    public void BeforeDraw() => Object.Position = target.Position;
}
