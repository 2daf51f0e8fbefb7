namespace Dunetrekka.Game;

/// <summary>Knows everything about the rover that is racing. So far there is none.</summary>
public sealed class RoverBlackBox : Component
{
    public static RoverBlackBox? Instance => null;

    public float GetPropertyMultiplier(RoverPartProperties property, RoverPartCategories category) => 1;
}
