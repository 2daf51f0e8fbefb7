namespace Dunetrekka.Game;

/// <summary>Sits at the root of every track and knows what races deal with.</summary>
public sealed class TrackObjectsController(Ground ground) : Component
{
    public Surface Surface => ground.Surface;

    /// <summary>What a race changes.</summary>
    public IReadOnlyList<BaseObst> Objects { get; private set; } = [];

    /// <summary>Everything to be picked up that has a value.</summary>
    public IReadOnlyList<CurrencyLootObst> Currency { get; private set; } = [];

    /// <summary>Its x is the length of the track. Endless tracks have none.</summary>
    public SceneObject? Finish { get; set; }

    protected override void OnCreated()
    {
        Objects = [.. ground.Object.Children.Select(thing => thing.Get<BaseObst>()).OfType<BaseObst>()];
        Currency = Object.GetAllBelow<CurrencyLootObst>();
    }
}
