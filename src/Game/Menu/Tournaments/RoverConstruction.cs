using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A live picture of a rover. Its parts stand far from any track, before a camera that sees no planet's darkness.</summary>
public sealed class RoverConstruction : Component
{
    const float HalfHeight = 2.65f;

    /// <summary>The ground of the backgrounds, as a share of their height.</summary>
    const float GroundLine = 0.1f, Headroom = 0.04f;

    /// <summary>Half as much again as is shown, for a window that grows later.</summary>
    const float PixelsOfScreenHeight = 0.65f;

    static readonly Vector2 FarAway = new(0, -2000);
    static readonly string[] PlainOutfit = ["starter_helm", "starter_chest", "starter_pants"];

    readonly SceneObject studio, container, cache;
    readonly Camera camera;

    RoverConstruction(SceneObject holder, Picture image)
    {
        // Of the size that the screen needs now: a larger one takes a whole frame to make.
        var height = (int)(App.Screen.Size.Y * PixelsOfScreenHeight);
        var texture = image.Texture = new(2 * height, height, isTarget: true);
        studio = holder.Scene!.Create("RoverConstruction");
        studio.Active = false;
        studio.Position = FarAway;
        container = new("Container", studio);
        cache = new("Cache", studio) { Active = false };
        camera = new SceneObject("Camera", studio).Add(new Camera
        {
            Target = texture, Background = new(0, 0, 0, 0), Depth = -1, CullingMask = LayerMask.Of(LayerPresets.UI),
        });
        Destroyed += studio.Destroy;
        Destroyed += texture.Dispose;
    }

    /// <summary>The parts that are on show.</summary>
    public IEnumerable<RoverModelElement> Parts => container.Children.Select(part => part.Get<RoverModelElement>()!);

    /// <param name="holder">The rover is put away when this is switched off.</param>
    /// <param name="background">The picture fills it.</param>
    public static RoverConstruction AddTo(Component holder, Component background) =>
        holder.Object.Add(new RoverConstruction(holder.Object, background.AddChild<Picture>("Construction").Stretch()));

    public void Setup(IEnumerable<string> pilotSkin, IEnumerable<RoverDataModelElement> roverDataModel)
    {
        Park();
        Bounds? whole = null;
        foreach (var element in roverDataModel)
        {
            if (GetOrCreate(element) is not { } part) continue;
            part.PlaceAs(element);
            part.Object.Name = element.ElementID;
            part.DisableConnectionPointsContainer();
            foreach (var light in part.PartModelLights) light.Object.Active = false;
            if (part.PilotContainer?.Get<PilotSkinner>() is { } pilot) Dress(pilot, pilotSkin);
            whole = whole?.Union(element.Area) ?? element.Area;
        }
        container.SetLayerBelow(LayerPresets.UI);
        Frame(whole ?? default);
    }

    public RoverModelElement? GetOrCreate(RoverDataModelElement element)
    {
        if (cache.Children.FirstOrDefault(part => part.Name == element.ElementID) is { } parked)
        {
            parked.SetParent(container, keepPlace: false);
            return parked.Get<RoverModelElement>();
        }
        if (RoverPartsManager.Instance.TryGetGameItemByID(element.ElementID, out var known))
            return known.RoverPartModelEl.Instantiate<RoverModelElement>(container);
        App.Log.Error($"RoverConstructor.InstanceRME: rover part: {element.ElementID} not have a model element");
        return null;
    }

    protected override void OnEnabled() => studio.Active = true;

    protected override void OnDisabled()
    {
        if (!studio.IsAlive()) return;
        studio.Active = false;
        Park();
    }

    /// <summary>What the outfit leaves out must not stay on from the one shown before.</summary>
    static void Dress(PilotSkinner pilot, IEnumerable<string> outfit)
    {
        pilot.DisableAutoSkinUpdate();
        pilot.UpdateSkin(SkinsManager.Instance.Known(PlainOutfit.Concat(outfit), id => id));
    }

    /// <summary>Stands the rover on the ground, in the middle; the camera steps back for one that fills the grid.</summary>
    void Frame(Bounds rover)
    {
        camera.Size = Math.Max(HalfHeight, rover.Height / (1 - GroundLine - Headroom) / 2);
        camera.Object.LocalPosition = new(rover.Center.X, rover.Min.Y + camera.Size * (1 - 2 * GroundLine));
    }

    void Park()
    {
        while (container.Children.Count > 0) container.Children[^1].SetParent(cache, keepPlace: false);
    }
}
