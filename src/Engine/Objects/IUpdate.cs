namespace Dunetrekka.Engine;

/// <summary>Runs once a frame.</summary>
public interface IUpdate
{
    void Update();
}
