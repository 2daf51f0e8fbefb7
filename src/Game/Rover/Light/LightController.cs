namespace Dunetrekka.Game;

/// <summary>Lets it be day or night on the track.</summary>
public sealed class LightController : Component
{
    /// <summary>Just enough to make out the ground ahead.</summary>
    static readonly Color Moonlight = new(0.4f, 0.42f, 0.56f);

    Light dayGlobalLight = null!, nightGlobalLight = null!;

    public static bool IsDay => ITrack.Current?.Biome is not (BiomeType.Cave or BiomeType.Halloween);

    public void Init()
    {
        dayGlobalLight.Object.Active = IsDay;
        nightGlobalLight.Object.Active = !IsDay;
    }

    protected override void OnCreated()
    {
        App.Drawing.SortingLayers.LastLit = DrawOrder.Front;
        dayGlobalLight = Add("Day", Color.White);
        nightGlobalLight = Add("Night", Moonlight);
    }

    Light Add(string name, Color color)
    {
        var light = new SceneObject(name, Object).Add(new Light { Color = color });
        light.Object.Active = false;
        return light;
    }
}
