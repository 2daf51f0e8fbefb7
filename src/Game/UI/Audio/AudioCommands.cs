namespace Dunetrekka.Game;

/// <summary>Applies the player's choice of music and sounds.</summary>
public sealed class InitAudioManagerCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        AudioManager.Instance.Init();
        NotifyComplete();
    }
}

/// <summary>Goes back to the menu's music.</summary>
public sealed class ChangeBackgroundAudioCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        AudioManager.Instance.BackgroundController.SetBackgroundState(BackgroundType.Menu);
        NotifyComplete();
    }
}
