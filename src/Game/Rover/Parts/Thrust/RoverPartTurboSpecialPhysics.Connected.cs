namespace Dunetrekka.Game;

partial class RoverPartTurboSpecialPhysics
{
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
}
