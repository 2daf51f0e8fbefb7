namespace Dunetrekka.Game;

/// <summary>Lets what the player has done reach the services, so that the next login knows of it, and then ends the session.</summary>
public sealed class RenewSessionCommand : BaseCommand
{
    protected override async void ExecInternal()
    {
        await LoadScope.Session.Within(Backend.WhenIdle());
        LoadScope.RenewSession();
        NotifyComplete();
    }
}
