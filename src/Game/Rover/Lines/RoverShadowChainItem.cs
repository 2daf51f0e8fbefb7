namespace Dunetrekka.Game;

/// <summary>The chain of a ghost's saw, which never rests.</summary>
/// <param name="speed">Radians a second of its wheels.</param>
public sealed class RoverShadowChainItem(Figure figure, int speed = -8) : Component
{
    protected override void OnCreated() => Object.Add(new ChainRenderer(figure) { Speed = speed });
}
