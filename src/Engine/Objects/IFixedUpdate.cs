namespace Dunetrekka.Engine;

/// <summary>Runs before every physics step.</summary>
public interface IFixedUpdate
{
    void FixedUpdate();
}
