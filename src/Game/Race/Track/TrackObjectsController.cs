namespace Dunetrekka.Game;

/// <summary>Sits at the root of every track and knows what races deal with.</summary>
public sealed class TrackObjectsController(Ground ground) : Component
{
    public Surface Surface => ground.Surface;

    /// <summary>What wakes up as the rover comes near.</summary>
    public IReadOnlyList<SceneObject> Objects { get; private set; } = [];

    /// <summary>Where the rover's view must reach to wake them, in the same order.</summary>
    public IReadOnlyList<float> Positions { get; private set; } = [];

    /// <summary>Everything to be picked up that has a value.</summary>
    public IReadOnlyList<CurrencyLootObst> Currency { get; private set; } = [];

    /// <summary>Its x is the length of the track. Endless tracks have none.</summary>
    public SceneObject? Finish { get; set; }

    /// <summary>Takes stock of the track, once all stands in place.</summary>
    public void Bake()
    {
        Objects = [.. ground.Object.Children.Where(thing => thing.Get<BaseObst>() is not null)];
        Positions = [.. Objects.Select(thing => thing.Position.X)];
        Currency = Object.GetAllBelow<CurrencyLootObst>(includeInactive: true);
    }
}
