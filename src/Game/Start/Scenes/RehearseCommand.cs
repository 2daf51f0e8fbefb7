namespace Dunetrekka.Game;

/// <summary>Does under the cover what would stop the picture later: the largest views, the first stain, lamp and loose part.</summary>
public sealed class RehearseCommand : BaseCommand
{
    protected override async void ExecInternal()
    {
        // Left to the next load, so that the start is no longer.
        if (!GameManager.Instance.FirstLaunchInSession || App.Work.HasSpareCores) await Rehearse();
        NotifyComplete();
    }

    static async Task Rehearse()
    {
        await Rehearsal.Of(() => ((ShopWindow)UIManager.Instance.GetWindowByType(UiWindows.Shop)!).Prepare());
        await Rehearsal.Of(() => ((StarRoadWindow)UIManager.Instance.GetWindowByType(UiWindows.StarRoad)!).UpdateStarRoad());
        await Rehearsal.Of(() =>
        {
            foreach (var label in UIManager.Instance.RaceScreenController.Object.GetAllBelow<Label>(includeInactive: true)) _ = label.PreferredWidth;
        });
        await Rehearsal.Of(DirtShader.Make());
        await Rehearsal.OfLights();
        var parts = RoverConstructor.Materials;
        foreach (var look in new[] { parts.RoverDisconnectedPart, parts.RoverConstructorPart, parts.RoverHologramPart }) await Rehearsal.Of(look);
    }
}
