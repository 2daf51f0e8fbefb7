namespace Dunetrekka.Game;

/// <summary>Keeps its object where another one is drawn, without turning or being sorted with it.</summary>
public sealed class TransformFollower(SceneObject target) : Component, IBeforeDraw
{
    /// <summary>Before the particles that it carries.</summary>
    public override int Order => -1;

    public void BeforeDraw() => Object.Position = target.Position;

    protected override void OnCreated() => BeforeDraw();
}
