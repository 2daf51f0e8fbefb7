namespace Dunetrekka.Game;

public sealed class DestroyPlanetParallaxObjectCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        ResourcesManager.Instance.PlanetParallaxObjectInstance?.DestroyNow();
        NotifyComplete();
    }
}
