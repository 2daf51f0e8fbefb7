namespace Dunetrekka.Game;

/// <summary>Shows how far loading has come.</summary>
public sealed class LoadingScreen : Component
{
    public void SetLoadingProgress(float value) { }

    public void SetLoadingText(string text) { }

    public void SetUserIdText(string text) { }

    public void EnableHelpButton() { }
}
