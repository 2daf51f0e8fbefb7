namespace Dunetrekka.Game;

partial class RoverPartTurboSpecialPhysics
{
    /// <summary>What the turbine does in each physics step, for as long as it stays what it is.</summary>
    interface ITurboAccelerateStrategy : IDisposable
    {
        /// <param name="input">How far the boost button is pressed.</param>
        void Accelerate(float input, float deltaTime);
    }
}
