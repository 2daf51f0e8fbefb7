using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Builds parts as ghosts have them: seen through, and without bodies.</summary>
static class ShadowForm
{
    /// <summary>Metres by which a rover's weight presses its wheels in. A recording holds only how they turn.</summary>
    public const float Sag = 0.06f;

    /// <summary>The player's rover must show through three ghosts.</summary>
    static readonly Color Pale = Color.Hex("#D8ECFF66");

    public static Template Of(RoverPartDataItem part) => new(part.ID, thing =>
    {
        var blueprint = PartBlueprints.All[part.ID];
        thing.Add(new SortingGroup { SortingLayer = DrawOrder.Rover, SortingOrder = blueprint.Order });
        var figure = new Figure(blueprint, thing, DrawOrder.Rover);
        figure.LetSpringsFollow();
        ShadowItems.AddTo(figure, blueprint.Kind);
        if (thing.Get<RoverShadowSimpleWheelItem>() is not null)
            foreach (var body in figure.Bodies.Values.Where(body => body != thing)) body.LocalPosition += new Vector2(0, Sag);
        if (blueprint.Kind == PartKind.TrackWheel) thing.Add(new RoverShadowTrackItem(figure));
        if (blueprint.Kind == PartKind.ChainSaw) thing.Add(new RoverShadowChainItem(figure));
        if (thing.GetBelow<RoverShadowToggleItem>() is { } toggle) toggle.StateOn = AddFlame(toggle.Object);
        if (figure.Pilot is { } pilot) pilot.Bodies[PartBlueprint.MainBody].Add(new PilotSkinner(pilot)).DisableAutoSkinUpdate();
        thing.Add<Paleness>();
    });

    /// <summary>Tells over a cockpit who drove it.</summary>
    public static void AddName(SceneObject cockpit, string name) => new SceneObject("Name", cockpit) { LocalPosition = new(0, 1.7f) }.Add(
        new WorldText
        {
            Text = name, Style = Texts.Button with { Size = 44, Color = Color.Hex("#D8ECFF"), Wraps = false, Shrinks = false },
            SortingLayer = DrawOrder.Labels, IsUngrouped = true, IsVerbatim = true,
        });

    static SceneObject AddFlame(SceneObject nozzle)
    {
        var flame = new SceneObject("Flame", nozzle) { Active = false };
        Flame.AddPicture(flame);
        flame.Add<Flicker>();
        return flame;
    }

    sealed class Flicker : Component, IBeforeDraw
    {
        public void BeforeDraw() => Object.LocalScale = new(0.88f + 0.12f * (float)Math.Sin(App.Time.Now * 70), 1);
    }

    /// <summary>Keeps a part pale, and paler still where the player's own rover is, which must stay readable.</summary>
    sealed class Paleness : Component, IBeforeDraw
    {
        const float Nearest = 2, Farthest = 5, LeastShare = 0.35f, FinestStep = 1 / 64f;

        /// <summary>Known once the part is first drawn, as bands and clothes come after it was built.</summary>
        (Renderer Renderer, Color Color)[]? pictures;
        float share;

        public void BeforeDraw()
        {
            pictures ??= [.. Object.GetAllBelow<Renderer>(includeInactive: true).Where(picture => picture is not WorldText)
                .Select(picture => (picture, picture.Color * Pale))];
            var wanted = RoverBlackBox.Instance is { } rover ? ShareAt(Vector2.Distance(rover.Object.Position, Object.Position)) : 1;
            if (MathF.Abs(wanted - share) < FinestStep) return;
            share = wanted;
            foreach (var (picture, color) in pictures) picture.Color = color.WithAlpha(color.A * share);
        }

        static float ShareAt(float distance) =>
            float.Lerp(LeastShare, 1, Math.Clamp((distance - Nearest) / (Farthest - Nearest), 0, 1));
    }
}
