namespace Dunetrekka.Game;

/// <summary>Puts up what is seen behind a track.</summary>
public sealed class LoadBackgroundResourcesCommand(string backgroundName) : BaseCommand
{
    protected override void ExecInternal() => ResourcesManager.Instance.LoadBackgroundAsync(backgroundName, background =>
    {
        if (background != null)
        {
            BackgroundParallax.Instance.Init(background);
            NotifyComplete();
        }
        else _ = Backend.MockFatalError($"There is no background \"{backgroundName}\".", "");
    });
}
