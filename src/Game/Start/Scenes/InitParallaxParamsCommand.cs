namespace Dunetrekka.Game;

/// <summary>Gives the background the depth of a mission's planet, and shows where the mission begins.</summary>
public sealed class InitParallaxParamsCommand(GameMissionDataItem config) : BaseCommand
{
    protected override void ExecInternal()
    {
        var planet = config.GetLocationConfig();
        BackgroundParallax.Instance.SetupProperties(planet.LayersSpeedCoeff, planet.LayersAltitudeCoeff);
        BackgroundParallax.Instance.GoTo(config.Vista);
        NotifyComplete();
    }
}
