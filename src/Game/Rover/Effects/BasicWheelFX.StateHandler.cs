namespace Dunetrekka.Game;

partial class BasicWheelFX
{
    /// <summary>Where one of the wheels is.</summary>
    public sealed record BasicWheelFXStateHandler(RoverPartWheelComponentPhysics PhysicsComponent)
    {
        public bool OnGround => PhysicsComponent.HasCollision;

        public bool InFluid => PhysicsComponent.IsInFluid;
    }
}
