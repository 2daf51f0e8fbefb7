namespace Dunetrekka.Game;

/// <summary>Builds parts as ghosts have them: seen through, behind the player's rover, and without bodies.</summary>
static class ShadowForm
{
    const int BehindRover = -100;

    static readonly Color Pale = Color.Hex("#D8ECFF99");

    public static Template Of(RoverPartDataItem part) => new(part.ID, thing =>
    {
        var blueprint = PartBlueprints.All[part.ID];
        thing.Add(new SortingGroup { SortingLayer = DrawOrder.Rover, SortingOrder = BehindRover + blueprint.Order });
        var figure = new Figure(blueprint, thing, DrawOrder.Rover);
        thing.Add<RoverShadowBaseItem>();
        if (figure.Pilot is { } pilot) pilot.Bodies[PartBlueprint.MainBody].Add(new PilotSkinner(pilot)).DisableAutoSkinUpdate();
        foreach (var picture in thing.GetAllBelow<Renderer>(includeInactive: true)) picture.Color = Pale;
    });

    /// <summary>Tells over a cockpit who drove it.</summary>
    public static void AddName(SceneObject cockpit, string name) => new SceneObject("Name", cockpit) { LocalPosition = new(0, 1.7f) }.Add(
        new WorldText
        {
            Text = name, Style = Texts.Button with { Size = 44, Color = Color.Hex("#D8ECFF"), Wraps = false, Shrinks = false },
            SortingLayer = DrawOrder.Labels, IsVerbatim = true,
        });
}
