namespace Dunetrekka.Game;

partial class RoverPartAutoTurboSpecialPhysics
{
    abstract class AbstractAutoTurboStrategy(RoverPartAutoTurboSpecialPhysics turbo) : IAutoTurboStrategy
    {
        protected RoverPartAutoTurboSpecialPhysics Turbo => turbo;

        public abstract void Accelerate(float direction, float deltaTime);

        public abstract void Dispose();

        protected void Burn(float direction) => (direction > 0 ? turbo.flame : turbo.frontFlame).Burn();
    }
}
