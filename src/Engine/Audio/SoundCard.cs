using System.Numerics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Dunetrekka.Engine;

/// <summary>Takes finished sound a little ahead of the speakers: far enough for uneven frames, near enough to match the picture.</summary>
sealed class SoundCard : IDisposable
{
    /// <summary>Samples that are handed over at once.</summary>
    public const int BlockLength = Audio.Rate / 100;

    readonly DynamicSoundEffectInstance output = new(Audio.Rate, AudioChannels.Stereo);
    readonly byte[] block = new byte[BlockLength * 4];
    float slowestFrame;

    public SoundCard() => output.Play();

    /// <summary>How many blocks are missing to last until the frame after next.</summary>
    public int BlocksWanted(float frameSeconds)
    {
        const float Forget = 0.99f, Longest = 0.05f, Reserve = 0.01f;
        slowestFrame = Math.Min(Longest, Math.Max(frameSeconds, slowestFrame * Forget));
        return BlocksMissing(2 * slowestFrame + Reserve);
    }

    public int BlocksMissing(float seconds) => (int)MathF.Ceiling(seconds * Audio.Rate / BlockLength) - output.PendingBufferCount;

    public void Play(ReadOnlySpan<Vector2> sound)
    {
        WavFile.Convert(sound, MemoryMarshal.Cast<byte, short>(block.AsSpan()));
        output.SubmitBuffer(block);
    }

    public void Dispose() => output.Dispose();
}
