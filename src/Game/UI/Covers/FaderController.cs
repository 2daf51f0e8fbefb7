namespace Dunetrekka.Game;

/// <summary>Covers the screen and uncovers it again.</summary>
public sealed class FaderController : Component
{
    public void FadeIn(Action callback, FaderTypeEnum faderType) => callback();

    public void FadeOut(Action callback, FaderTypeEnum faderType) => callback();
}
