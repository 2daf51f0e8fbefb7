namespace Dunetrekka.Game;

partial class RoverPartTurboSpecialPhysics
{
    /// <summary>Flies away, begins to tumble, and bursts.</summary>
    sealed class Disconnected : AbstractTurboAccelerateStrategy
    {
        /// <summary>Seconds after which it tumbles, and the degrees a second that it turns then.</summary>
        const float DeadRotationDelay = 0.5f, DeadRotationTorque = 500;

        const float DeadStrength = 300_000;

        readonly Routine untilBurst, untilTumble;
        bool isTumbling;

        public Disconnected(RoverPartTurboSpecialPhysics turbo) : base(turbo) =>
            (untilBurst, untilTumble) = (turbo.StartRoutine(turbo.CoDestroy()), turbo.StartRoutine(CoRotate()));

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
