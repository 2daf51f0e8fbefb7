namespace Dunetrekka.Game;

partial class RoverPartAutoTurboSpecialPhysics
{
    /// <summary>What the turbine does in each physics step, for as long as it stays what it is.</summary>
    interface IAutoTurboStrategy : IDisposable
    {
        /// <param name="direction">What the pedals say: −1, 0 or 1.</param>
        void Accelerate(float direction, float deltaTime);
    }

    abstract class AbstractAutoTurboStrategy(RoverPartAutoTurboSpecialPhysics turbo) : IAutoTurboStrategy
    {
        protected RoverPartAutoTurboSpecialPhysics Turbo => turbo;

        public abstract void Accelerate(float direction, float deltaTime);

        public abstract void Dispose();

        protected void Burn(float direction) => (direction > 0 ? turbo.flame : turbo.frontFlame).Burn();
    }

    sealed class ConnectedStrategy(RoverPartAutoTurboSpecialPhysics turbo) : AbstractAutoTurboStrategy(turbo)
    {
        public override void Accelerate(float direction, float deltaTime)
        {
            var isFiring = direction != 0 && HasEnergy;
            Turbo.SetPlayTurboEffects(isFiring);
            if (!isFiring) return;
            Burn(direction);
            Turbo.Spend(direction);
            Turbo.Part.PartRigidbody2D.AddLocalForce(new(direction * Turbo.Force(Strength), 0));
        }

        public override void Dispose() => Turbo.SetPlayTurboEffects(false);
    }

    /// <summary>Gives itself one kick, and burns at either end until it bursts.</summary>
    sealed class DisconnectedStrategy(RoverPartAutoTurboSpecialPhysics turbo) : AbstractAutoTurboStrategy(turbo)
    {
        /// <summary>For each kilogram.</summary>
        const float SelfDestructStrength = 75_000;

        readonly Routine untilBurst = turbo.StartRoutine(turbo.CoDestroy());
        readonly int burningEnd = App.Random.Next(2) * 2 - 1;
        bool hasKicked;

        public override void Accelerate(float direction, float deltaTime)
        {
            Burn(burningEnd);
            if (hasKicked) return;
            hasKicked = true;
            var body = Turbo.Part.PartRigidbody2D;
            body.AddLocalForce(new(body.Mass * Turbo.OwnForce(SelfDestructStrength, deltaTime), 0));
        }

        public override void Dispose() => untilBurst.Stop();
    }
}
