namespace Dunetrekka.Game;

/// <summary>How a part strengthens or weakens others of its rover.</summary>
public sealed class RoverPartModifiers(SubPartsExtraConfig config)
{
    /// <summary>The parts that it changes; none are all.</summary>
    public RoverPartCategories Category => config.Category ?? RoverPartCategories.None;

    public float IncrementPerLevel => config.Increment ?? 0;

    /// <summary>A share of the property's value, 0 when it isn't changed. Each level makes it larger, in its own direction.</summary>
    public float GetValue(RoverPartProperties property, int level)
    {
        var value = config.GetValue(property) ?? 0;
        return value + Math.Sign(value) * IncrementPerLevel * level;
    }
}
