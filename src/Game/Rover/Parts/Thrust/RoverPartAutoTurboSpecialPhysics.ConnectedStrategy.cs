namespace Dunetrekka.Game;

partial class RoverPartAutoTurboSpecialPhysics
{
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
}
