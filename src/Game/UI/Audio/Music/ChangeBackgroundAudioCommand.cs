namespace Dunetrekka.Game;

/// <summary>Goes back to the menu's music.</summary>
public sealed class ChangeBackgroundAudioCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        AudioManager.Instance.BackgroundController.SetBackgroundState(BackgroundType.Menu);
        NotifyComplete();
    }
}
