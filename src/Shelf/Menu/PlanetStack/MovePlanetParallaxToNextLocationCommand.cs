namespace Dunetrekka.Game;

/// <summary>Moves nothing, and lets its queue go on.</summary>
public sealed class MovePlanetParallaxToNextLocationCommand : BaseCommand
{
    protected override void ExecInternal() => NotifyComplete();
}
