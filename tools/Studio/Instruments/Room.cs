namespace Dunetrekka.Studio;

/// <summary>A small room: eight echoes that feed each other and lose their edge.</summary>
public static class Room
{
    const double Dullness = 0.45, Lowest = 260;

    static readonly int[] delays = [887, 1151, 1373, 1607, 1867, 2131, 2399, 2707];

    /// <summary>What the room adds to a loop.</summary>
    /// <param name="seconds">Until it has fallen by 60 dB.</param>
    public static Stereo Answer(float[] loop, int rate, double seconds)
    {
        var sound = Filter.HighPass(Lowest, rate).Apply(loop, isLoop: true);
        var answer = new Stereo(sound.Length, rate);
        var lines = delays.Select(delay => new double[delay]).ToArray();
        var keep = delays.Select(delay => Math.Pow(0.001, delay / (seconds * rate))).ToArray();
        var heard = new double[delays.Length];
        for (int i = (int)(-2 * seconds * rate), step = 0; i < sound.Length; i++, step++)
        {
            var sum = 0.0;
            var (left, right) = (0.0, 0.0);
            for (var k = 0; k < lines.Length; k++)
            {
                sum += heard[k] = double.Lerp(lines[k][step % delays[k]], heard[k], Dullness);
                left += (k & 1) == 0 ? heard[k] : -heard[k];
                right += (k & 2) == 0 ? heard[k] : -heard[k];
            }
            var input = sound[(i + sound.Length) % sound.Length];
            for (var k = 0; k < lines.Length; k++)
                lines[k][step % delays[k]] = input + (heard[(k + 3) % lines.Length] - 2 * sum / lines.Length) * keep[k];
            if (i >= 0) (answer.Left[i], answer.Right[i]) = ((float)left, (float)right);
        }
        return answer;
    }
}
