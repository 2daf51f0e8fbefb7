namespace Dunetrekka.Game;

/// <summary>Uncovers the screen or covers it.</summary>
public sealed class SceneFadeCommand(bool isFadeIn, FaderTypeEnum faderType) : BaseCommand
{
    protected override void ExecInternal()
    {
        var fader = GameManager.Instance.FaderController;
        if (isFadeIn) fader.FadeIn(NotifyComplete, faderType);
        else fader.FadeOut(NotifyComplete, faderType);
    }
}
