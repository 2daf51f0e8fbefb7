namespace Dunetrekka.Game;

/// <summary>Hears the world from where its object stands.</summary>
public sealed class AudioListener : Component, IBeforeDraw
{
    public void BeforeDraw() => App.Audio.Listener = Object.Position;
}
