namespace Dunetrekka.Engine;

/// <summary>Hears of what happens to the program as a whole.</summary>
public interface IApplicationListener
{
    void OnApplicationPause(bool paused) { }
    void OnApplicationFocus(bool focused) { }
    void OnApplicationQuit() { }
}
