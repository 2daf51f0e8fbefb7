namespace Dunetrekka.Game;

/// <summary>Says what a recording follows of a part. Its race form and its ghost both get their items here, so that the names agree.</summary>
static class ShadowItems
{
    /// <summary>Pictures that keep their direction whatever the rover does.</summary>
    static readonly string[] Upright = ["nozzle", "rotor"];

    public static void AddTo(Figure figure, PartKind kind)
    {
        var part = figure.Bodies[PartBlueprint.MainBody];
        var plan = figure.Blueprint;
        List<SceneObject> wheels = [.. from body in plan.Bodies where body.Value.Layer == BodyLayer.Wheel select figure.Bodies[body.Key]];
        part.Add(kind == PartKind.Propeller ? new RoverShadowPropellerItem(Blade.Of(figure))
            : wheels.Count == 0 ? new RoverShadowBaseItem()
            : wheels.Count > 1 ? new RoverShadowSimpleWheelItem(wheels)
            : new RoverShadowWheelWithHubItem(wheels, figure.Bodies.GetValueOrDefault("hub") ?? figure.Bodies.GetValueOrDefault("arm")));
        if (wheels.Count > 0 || figure.Pilot is not null) return;

        var limbs = plan.Pictures.Values.Select(picture => figure.Bodies[picture.On]).Distinct().Where(body => body != part);
        var pivots = Upright.Where(figure.Pictures.ContainsKey).Select(name => figure.Pictures[name].Object.Parent!).ToList();
        foreach (var piece in limbs.Concat(pivots)) piece.Add(new RoverShadowBaseItem { Parent = part });

        // On an object of its own, as a toggle doesn't vanish when it breaks.
        if (kind is PartKind.Turbo or PartKind.TurboBroom)
            new SceneObject("Boost", pivots.FirstOrDefault() ?? part) { Position = part.LocalToWorld(((PartBlueprint)plan).Points["flame"]) }
                .Add(new RoverShadowToggleItem { Parent = part });
    }
}
