namespace Dunetrekka.Game;

/// <summary>A marker on the track, with a look for each planet.</summary>
/// <param name="drawing">Among the objects of the world; its groups are named after the planets.</param>
public class TrackPointer(string drawing, string layer) : Component
{
    /// <summary>Keeps the look that it has.</summary>
    public bool IsDisableBiomeSwap { get; init; }

    public SpriteRenderer Look => field ??= Object.AddWorldPicture(WorldPictures.LookOf(drawing, BiomeType.Terra), layer);

    /// <summary>A planet without a look shows nothing.</summary>
    public void SetBiome(BiomeType biome)
    {
        if (IsDisableBiomeSwap) return;
        Look.Enabled = WorldPictures.Planets.Contains(biome);
        if (Look.Enabled) Look.Sprite = WorldPictures.Sprite(WorldPictures.LookOf(drawing, biome));
    }

    protected override void OnCreated() => SetBiome(TrackController.Instance.Biome);
}
