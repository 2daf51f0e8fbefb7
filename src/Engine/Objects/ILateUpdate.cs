namespace Dunetrekka.Engine;

/// <summary>Runs once a frame, after every update, routine and tween.</summary>
public interface ILateUpdate
{
    void LateUpdate();
}
