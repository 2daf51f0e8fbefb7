using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Stands in on the minimap for a thing that still sleeps, as the map sees further than things are awake.</summary>
sealed class SleeperShapes(SceneObject thing, SceneObject shapes) : Component, IBeforeDraw
{
    /// <summary>Makes the shapes of a thing, in the space of its parent.</summary>
    public static SleeperShapes Of(SceneObject thing)
    {
        var sleeper = new SceneObject("Sleeper", thing.Parent);
        return sleeper.Add(new SleeperShapes(thing, new("Shapes", sleeper)));
    }

    /// <summary>Adds a piece of the thing, as it will lie when it wakes.</summary>
    public void Add(Bounds box, Vector2 place, float rotation = 0) =>
        new SceneObject("Piece", shapes) { LocalPosition = place, LocalRotation = rotation }.ShowOnMinimap(MinimapShapeKind.Obstacle, box);

    public void BeforeDraw() => shapes.Active = !thing.Active;
}
