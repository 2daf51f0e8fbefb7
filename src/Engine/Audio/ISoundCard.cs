using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Takes finished sound in blocks, a little ahead of the speakers. Any thread may use it, but only one at a time.</summary>
interface ISoundCard : IDisposable
{
    /// <summary>Samples that are handed over at once.</summary>
    const int BlockLength = Audio.Rate / 100;

    /// <summary>How many blocks are not yet played.</summary>
    int CountWaiting();

    void Play(ReadOnlySpan<Vector2> block);
}
