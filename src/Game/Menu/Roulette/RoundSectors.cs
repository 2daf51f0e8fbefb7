using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets its children share the circle evenly, counter-clockwise.</summary>
public sealed class RoundSectors : Component, IUpdate
{
    public void Update()
    {
        var sectors = Object.Children;
        for (var i = 0; i < sectors.Count; i++)
        {
            sectors[i].LocalRotation = 360f / sectors.Count * i;
            sectors[i].LocalPosition = Vector2.Zero;
        }
    }

    protected override void OnEnabled() => Update();
}
