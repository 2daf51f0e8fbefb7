namespace Dunetrekka.Game;

/// <summary>Gives a band a row of points to run by.</summary>
public interface ITrackPointWithChildren
{
    IReadOnlyList<SceneObject> ChildPoints { get; }
}
