namespace Dunetrekka.Game;

/// <summary>Plays the music of the moment. There is none yet.</summary>
public sealed class BackgroundAudioController : Component
{
    public void SetBackgroundState(BackgroundType newBackgroundState) { }

    /// <summary>Lets the music sink when a run goes wrong.</summary>
    public void EnableBackgroundPitchEffect() { }

    public void DisableBackgroundPitchEffect() { }
}
