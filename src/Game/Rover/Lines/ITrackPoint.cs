namespace Dunetrekka.Game;

/// <summary>Gives a band a point to run by.</summary>
public interface ITrackPoint
{
    SceneObject? TargetPoint { get; }
}

/// <summary>Gives a band a row of points to run by.</summary>
public interface ITrackPointWithChildren
{
    IReadOnlyList<SceneObject> ChildPoints { get; }
}
