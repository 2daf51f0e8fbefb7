/*
 * Sets which collision layers ignore each other: the rover's own layers pass through one another
 * and the hero, apart from a fender against a wheel.
 */
using static Dunetrekka.Game.LayerPresets;

namespace Dunetrekka.Game;

/// <summary>Who passes through whom in a race.</summary>
static class TouchingLayers
{
    static readonly int[] rover =
        [RoverPhysicParts, RoverPhysicWheels, RoverPhysicWheelElements, RoverPhysicTracks, RoverPhysicFender];

    public static void Set()
    {
        // Runs before the fender rule below, since these loops also switch off fender against
        // wheel and would undo it.
        foreach (var layer in rover)
        {
            foreach (var other in rover) App.Physics.SetLayersTouch(layer, other, false);
            App.Physics.SetLayersTouch(layer, Hero, false);
        }
        App.Physics.SetLayersTouch(Hero, Hero, false);
        // A fender that scrapes on a wheel throws sparks.
        App.Physics.SetLayersTouch(RoverPhysicFender, RoverPhysicWheels, true);
        App.Physics.SetLayersTouch(TrackDecor, Hero, false);
        App.Physics.SetLayersTouch(BrokenRoverPhysicParts, BrokenRoverPhysicParts, false);
    }
}
