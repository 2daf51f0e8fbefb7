namespace Dunetrekka.Game;

/// <summary>Knows which music belongs to the moment. There is none to be heard yet.</summary>
public sealed class BackgroundAudioController : Component
{
    public BackgroundType CurrentBackgroundState { get; private set; }

    public void SetBackgroundState(BackgroundType newBackgroundState) => CurrentBackgroundState = newBackgroundState;

    /// <summary>Lets the music sink when a run goes wrong.</summary>
    public void EnableBackgroundPitchEffect() { }

    public void DisableBackgroundPitchEffect() { }
}
