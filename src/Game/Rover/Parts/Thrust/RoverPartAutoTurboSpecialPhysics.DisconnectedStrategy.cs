namespace Dunetrekka.Game;

partial class RoverPartAutoTurboSpecialPhysics
{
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
