using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Makes what is drawn on its object as tall, or as wide, as the way to another one is long.</summary>
/// <param name="drawnLength">Metres that the drawing reaches by itself.</param>
public sealed class SpriteScaler(SceneObject target, float drawnLength, bool xSize = false) : Component, IBeforeDraw
{
    public void BeforeDraw()
    {
        var stretch = Vector2.Distance(Object.Position, target.Position) / drawnLength;
        Object.LocalScale = xSize ? new(stretch, 1) : new(1, stretch);
    }
}
