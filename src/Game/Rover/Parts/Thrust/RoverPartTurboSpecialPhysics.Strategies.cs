namespace Dunetrekka.Game;

partial class RoverPartTurboSpecialPhysics
{
    /// <summary>What the turbine does in each physics step, for as long as it stays what it is.</summary>
    interface ITurboAccelerateStrategy : IDisposable
    {
        /// <param name="input">How far the boost button is pressed.</param>
        void Accelerate(float input, float deltaTime);
    }

    abstract class AbstractTurboAccelerateStrategy(RoverPartTurboSpecialPhysics turbo) : ITurboAccelerateStrategy
    {
        protected RoverPartTurboSpecialPhysics Turbo => turbo;

        public virtual void Accelerate(float input, float deltaTime) => turbo.flame.Burn();

        public abstract void Dispose();
    }

    /// <summary>Pushes the rover with all its force, however little the button is pressed.</summary>
    sealed class Connected(RoverPartTurboSpecialPhysics turbo) : AbstractTurboAccelerateStrategy(turbo)
    {
        public override void Accelerate(float input, float deltaTime)
        {
            var isFiring = input > 0 && HasEnergy;
            Turbo.SetPlayTurboEffects(isFiring);
            if (!isFiring) return;
            base.Accelerate(input, deltaTime);
            var way = Turbo.nozzle is null ? Turbo.Object.Right : Angle.Direction(Turbo.direction);
            Turbo.Part.PartRigidbody2D.AddForce(Turbo.Force(Strength) * way);
            Turbo.Spend(input);
        }

        public override void Dispose() => Turbo.SetPlayTurboEffects(false);
    }

    /// <summary>Flies away, begins to tumble, and bursts.</summary>
    sealed class Disconnected : AbstractTurboAccelerateStrategy
    {
        /// <summary>Seconds after which it tumbles, and the degrees a second that it turns then.</summary>
        const float DeadRotationDelay = 0.5f, DeadRotationTorque = 500;

        const float DeadStrength = 300_000;

        readonly Routine untilBurst, untilTumble;
        bool isTumbling;

        public Disconnected(RoverPartTurboSpecialPhysics turbo) : base(turbo)
        {
            untilBurst = turbo.StartRoutine(turbo.CoDestroy());
            untilTumble = turbo.StartRoutine(CoRotate());
        }

        public override void Accelerate(float input, float deltaTime)
        {
            base.Accelerate(input, deltaTime);
            var body = Turbo.Part.PartRigidbody2D;
            body.AddLocalForce(new(Turbo.OwnForce(DeadStrength, deltaTime), 0));
            if (isTumbling) body.MoveRotation(body.Rotation + DeadRotationTorque * deltaTime);
        }

        public override void Dispose()
        {
            untilBurst.Stop();
            untilTumble.Stop();
        }

        IEnumerator<Wait> CoRotate()
        {
            yield return Wait.Seconds(DeadRotationDelay);
            isTumbling = true;
        }
    }
}
