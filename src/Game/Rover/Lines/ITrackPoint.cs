namespace Dunetrekka.Game;

/// <summary>Gives a band a point to run by.</summary>
public interface ITrackPoint
{
    SceneObject? TargetPoint { get; }
}
