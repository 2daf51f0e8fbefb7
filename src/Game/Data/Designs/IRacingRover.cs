using R3;

namespace Dunetrekka.Game;

/// <summary>What tasks, values and sounds must know of the rover that is racing.</summary>
public interface IRacingRover
{
    static readonly PerRun<IRacingRover?> current = new((IRacingRover?)null);

    /// <summary>None while no rover races.</summary>
    static IRacingRover? Current
    {
        get => current.Value;
        set => current.Value = value;
    }

    /// <summary>The packages that it still carries.</summary>
    IEnumerable<IPackage> Packages { get; }

    ReactiveProperty<float> RealRPM { get; }

    ReactiveProperty<float> RealAccelerate { get; }

    /// <summary>What the rover's parts make of a property of those in a category.</summary>
    float GetPropertyMultiplier(RoverPartProperties property, RoverPartCategories category);
}

public interface IPackage
{
    RoverPartDataItem PartDataItem { get; }

    ReadOnlyReactiveProperty<int> Health { get; }

    int MaxHealth { get; }
}
