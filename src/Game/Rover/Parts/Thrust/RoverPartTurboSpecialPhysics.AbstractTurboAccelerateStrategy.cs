namespace Dunetrekka.Game;

partial class RoverPartTurboSpecialPhysics
{
    abstract class AbstractTurboAccelerateStrategy(RoverPartTurboSpecialPhysics turbo) : ITurboAccelerateStrategy
    {
        protected RoverPartTurboSpecialPhysics Turbo => turbo;

        public virtual void Accelerate(float input, float deltaTime) => turbo.flame.Burn();

        public abstract void Dispose();
    }
}
