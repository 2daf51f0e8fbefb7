namespace Dunetrekka.Game;

partial class RoverPartAutoTurboSpecialPhysics
{
    /// <summary>What the turbine does in each physics step, for as long as it stays what it is.</summary>
    interface IAutoTurboStrategy : IDisposable
    {
        /// <param name="direction">What the pedals say: −1, 0 or 1.</param>
        void Accelerate(float direction, float deltaTime);
    }
}
