namespace Dunetrekka.Engine;

/// <summary>The world's rigid bodies.</summary>
public sealed class Physics
{
    internal void Step(float seconds) { }

    /// <summary>Moves the bodies' objects to where they are drawn: a share of the way between the last two steps.</summary>
    internal void ShowBetweenSteps(float share) { }

    /// <summary>Moves them back to where the last step left them, which is what game code reads.</summary>
    internal void ShowLastStep() { }
}
