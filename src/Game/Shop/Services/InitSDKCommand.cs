namespace Dunetrekka.Game;

/// <summary>Starts the outside services, of which there is only the sign-in yet.</summary>
public sealed class InitSDKCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        SocialManager.Instance.Init();
        NotifyComplete();
    }
}
