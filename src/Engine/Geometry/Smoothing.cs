namespace Dunetrekka.Engine;

public static class Smoothing
{
    /// <summary>Moves a value towards a target like a spring that never swings past it.</summary>
    /// <param name="velocity">Kept by the caller from one call to the next.</param>
    /// <param name="smoothTime">About the time that it takes to get there.</param>
    public static float Damp(float current, float target, ref float velocity, float smoothTime, float seconds)
    {
        if (seconds <= 0) return current;
        var stiffness = 2 / MathF.Max(smoothTime, 0.0001f);
        var x = stiffness * seconds;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var distance = current - target;
        var pull = (velocity + stiffness * distance) * seconds;
        velocity = (velocity - stiffness * pull) * decay;
        var result = target + (distance + pull) * decay;
        if (distance * (result - target) >= 0) return result;
        velocity = 0;
        return target;
    }
}
