namespace Dunetrekka.Game;

/// <summary>Will bring the current mission's track and background into the scene.</summary>
public sealed class LoadResourcesCommand : BaseCommand
{
    protected override void ExecInternal() => NotifyComplete();
}
