using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// Lets what is drawn on its object reach to another one, like a spring between two bodies. At rest one stands above the other.
/// </summary>
public sealed class SpriteRotatorBy2Points(SceneObject target) : Component, IBeforeDraw
{
    Vector2 rest;

    Vector2 Way => Object.Parent!.WorldToLocal(target.Position) - Object.LocalPosition;

    protected override void OnCreated() => rest = Way;

    public void BeforeDraw()
    {
        Object.LocalRotation = Angle.Between(Angle.Of(rest), Angle.Of(Way));
        Object.LocalScale = new(1, Way.Length() / rest.Length());
    }
}
