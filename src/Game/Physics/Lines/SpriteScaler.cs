using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Makes what is drawn on its object as tall as the way to another one is long.</summary>
/// <param name="drawnLength">Metres that the drawing reaches by itself.</param>
public sealed class SpriteScaler(SceneObject target, float drawnLength) : Component, IBeforeDraw
{
    public void BeforeDraw() => Object.LocalScale = new(1, Vector2.Distance(Object.Position, target.Position) / drawnLength);
}
