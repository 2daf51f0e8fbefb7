using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Start, checkpoint or finish: painted, soiled and adorned as its planet likes it.</summary>
public abstract class BasePlatformObstacle : BaseObst
{
    /// <summary>Whoever flies over a gate passes it too.</summary>
    const float GateHeight = 60;

    public abstract List<SchemeItem> ColorScheme { get; }

    public abstract List<DecalItem> Decals { get; }

    /// <summary>Colours the platform. It must be called once the pictures are there.</summary>
    protected override void OnCreated()
    {
        if (TrackController.Instance.Location is not { CheckpointView: var view } location) return;
        foreach (var (renderers, colorGetter, forceDirt) in ColorScheme)
            foreach (var renderer in renderers)
            {
                renderer.Color = colorGetter(view);
                if (forceDirt || !view.PlatformOnlyDirt) renderer.Object.Add(new PlatformDirt(renderer, view.DirtTexture, view.DirtAlpha));
            }
        foreach (var decal in Decals) decal.Object.Active = decal.Biome == location.Biome;
    }

    /// <summary>Adds a decoration for each planet; none shows until the planet is known.</summary>
    protected List<DecalItem> AddDecals(Vector2 place, int order)
    {
        List<DecalItem> decals = [.. WorldPictures.Planets.Select(planet =>
            new DecalItem(planet, Object.AddWorldPicture(WorldPictures.LookOf("decals", planet), order: order).Object))];
        foreach (var decal in decals)
        {
            decal.Object.Active = false;
            decal.Object.LocalPosition = place;
        }
        return decals;
    }

    /// <param name="offset">Metres from the object to the trigger's middle.</param>
    /// <param name="pass">Called for each part of a rover that enters while the gate waits; wheels and pilot don't count.</param>
    protected BoxCollider AddGateTrigger(float width, float offset, Action pass)
    {
        var trigger = Object.Add(new BoxCollider { Size = new(width, GateHeight), Offset = new(offset, GateHeight / 2 - 5), IsTrigger = true });
        trigger.TriggerEntered += other =>
        {
            if (IsActive && other.Object.IsPhysicPart()) pass();
        };
        return trigger;
    }

    /// <summary>Pictures that take one colour of the planet's.</summary>
    /// <param name="ForceDirt">Whether they are soiled also where the planet keeps the rest clean.</param>
    public readonly record struct SchemeItem(
        IReadOnlyList<SpriteRenderer> Renderers, Func<CheckpointViewData, Color> ColorGetter, bool ForceDirt);
}

/// <summary>A decoration of a platform that only one planet shows.</summary>
public sealed record DecalItem(BiomeType Biome, SceneObject Object);
