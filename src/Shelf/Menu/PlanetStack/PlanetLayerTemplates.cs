using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The layers of the stack: a globe with its planet's plants and things around it, and some more in front.</summary>
static class PlanetLayerTemplates
{
    const float Radius = 3.6f;
    const int BehindGlobe = 0, Globe = 1, BeforeGlobe = 2, Atmosphere = 3;

    static readonly Vector2 Middle = new(0, -3.9f);

    /// <summary>Degrees from the top of the globe, and the size there.</summary>
    static readonly (float Turn, float Scale)[] Places = [(-22, 0.65f), (20, 0.7f), (-44, 0.65f), (42, 0.65f), (0, 0.55f)];

    /// <summary>Far enough for the tallest thing to hide behind its globe.</summary>
    static readonly Curve Sinking = Curve.Smooth((0, 0), (1, -3));

    public static Template Development { get; } = new("development", root =>
        Build(root, "development", ["world/acid/decor_pipe", "world/acid/decor_barrel", "world/terra/decor_sign"], [], hasText: true));

    public static Template Of(Planet planet) => new(planet.Name, root =>
    {
        string[] Pictures(string[] names) => [.. names.Select(name => planet.Art("decor_" + name))];
        Build(root, planet.Name, Pictures([planet.Tall[0], planet.Tall[^1], .. planet.Middling[..2], planet.Small[^1]]),
            Pictures(planet.Small));
    });

    static void Build(SceneObject root, string globe, string[] around, string[] inFront, bool hasText = false)
    {
        var objectsParent = new SceneObject("Objects", root);
        SceneObject[] things =
        [
            .. Places.Select((place, i) =>
            {
                var thing = Draw(objectsParent, around[i % around.Length], BehindGlobe, Middle + Angle.Direction(90 + place.Turn) * Radius);
                thing.Object.LocalRotation = place.Turn;
                thing.Object.LocalScale = new(place.Scale);
                return thing.Object;
            }),
        ];
        Draw(root, "ui/stack/" + globe, Globe, Middle);

        var foreground = new SceneObject("Foreground", root) { LocalPosition = new(0, -4.6f) };
        foreach (var (i, picture) in inFront.Index())
            Draw(foreground, picture, BeforeGlobe, new((i - (inFront.Length - 1) / 2f) * 1.7f, 0)).Object.LocalScale = new(0.85f);
        var text = hasText ? new SceneObject("Text", foreground) { LocalPosition = new(0, 0.7f) }.Add(new WorldText
        {
            Text = TextPresets.GetLocalization(InGameText.LOCATION_NAME_INDEVELOP), Style = Texts.Title, SortingOrder = BeforeGlobe,
        }) : null;

        var veiled = root.GetAllBelow<Renderer>(includeInactive: true);
        root.Add(new VerticalParallaxLayer(veiled, [Draw(root, "ui/stack/atmosphere", Atmosphere, Middle)], objectsParent, things, Sinking)
        {
            ForegroundObject = foreground, InDevelopText = text,
        });
    }

    static SpriteRenderer Draw(SceneObject parent, string picture, int order, Vector2 place) =>
        new SceneObject(Path.GetFileName(picture), parent) { LocalPosition = place }
            .Add(new SpriteRenderer { Sprite = App.Assets.Sprite(picture), SortingOrder = order });
}
