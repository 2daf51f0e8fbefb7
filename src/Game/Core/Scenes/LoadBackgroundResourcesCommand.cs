namespace Dunetrekka.Game;

/// <summary>Puts up what is seen behind a track.</summary>
public sealed class LoadBackgroundResourcesCommand(string backgroundName) : BaseCommand
{
    protected override void ExecInternal()
    {
        if (ResourcesManager.Instance.LoadBackground(backgroundName) is { } background)
        {
            BackgroundParallax.Instance.Init(background);
            NotifyComplete();
        }
        else _ = Backend.MockFatalError($"There is no background \"{backgroundName}\".", "");
    }
}
