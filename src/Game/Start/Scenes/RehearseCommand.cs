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
        var shop = (ShopWindow)UIManager.Instance.GetWindowByType(UiWindows.Shop)!;
        await Rehearsal.Of(shop.Prepare);
        await Rehearsal.Of(() => DrawLetters(shop));
        await Rehearsal.Of(() => ((StarRoadWindow)UIManager.Instance.GetWindowByType(UiWindows.StarRoad)!).UpdateStarRoad());
        await Rehearsal.Of(() => DrawLetters(UIManager.Instance.RaceScreenController));
        await Rehearsal.Of(DirtShader.Make());
        await Rehearsal.OfLights();
        var parts = RoverConstructor.Materials;
        foreach (var look in new[] { parts.RoverDisconnectedPart, parts.RoverConstructorPart, parts.RoverHologramPart }) await Rehearsal.Of(look);
    }

    /// <summary>Only what is active gets its place, on which the letters' size depends.</summary>
    static void DrawLetters(Component view)
    {
        var wasActive = view.Object.Active;
        view.Object.Active = true;
        App.Interface.LayOutNow(view.Object.Rect!);
        foreach (var label in view.Object.GetAllBelow<Label>(includeInactive: true)) label.DrawAhead();
        view.Object.Active = wasActive;
    }
}
