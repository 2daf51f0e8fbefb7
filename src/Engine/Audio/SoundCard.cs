using System.Numerics;
using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>The speakers, through the OpenAL that MonoGame brings. MonoGame's own streams move on only with the frames.</summary>
sealed class SoundCard : ISoundCard
{
    const string OpenAL = "openal";
    const int Stereo16 = 0x1103, SourceState = 0x1010, Playing = 0x1012, BuffersQueued = 0x1015, BuffersProcessed = 0x1016;
    const int Connected = 0x313;

    readonly nint device, context;
    readonly uint source;
    readonly Stack<uint> freeBuffers = [];
    readonly short[] levels = new short[ISoundCard.BlockLength * 2];

    public SoundCard()
    {
        device = alcOpenDevice(0);
        if (device == 0) throw new IOException("There is no sound card.");
        context = alcCreateContext(device, 0);
        if (context == 0)
        {
            alcCloseDevice(device);
            throw new IOException("The sound card doesn't answer.");
        }
        alcMakeContextCurrent(context);
        alGenSources(1, out source);
    }

    public int CountWaiting()
    {
        // A card that was unplugged calls everything played at once.
        alcGetIntegerv(device, Connected, 1, out var isConnected);
        if (isConnected == 0) throw new IOException("The sound card is gone.");
        for (var played = Ask(BuffersProcessed); played > 0; played--)
        {
            alSourceUnqueueBuffers(source, 1, out var buffer);
            freeBuffers.Push(buffer);
        }
        return Ask(BuffersQueued);
    }

    public void Play(ReadOnlySpan<Vector2> block)
    {
        WavFile.Convert(block, levels);
        if (!freeBuffers.TryPop(out var buffer)) alGenBuffers(1, out buffer);
        alBufferData(buffer, Stereo16, levels, levels.Length * sizeof(short), Audio.Rate);
        alSourceQueueBuffers(source, 1, in buffer);
        // It stops whenever it runs dry.
        if (Ask(SourceState) != Playing) alSourcePlay(source);
    }

    public void Dispose()
    {
        alcMakeContextCurrent(0);
        alcDestroyContext(context);
        alcCloseDevice(device);
    }

    int Ask(int question)
    {
        alGetSourcei(source, question, out var answer);
        return answer;
    }

    [DllImport(OpenAL)] static extern nint alcOpenDevice(nint name);
    [DllImport(OpenAL)] static extern byte alcCloseDevice(nint device);
    [DllImport(OpenAL)] static extern void alcGetIntegerv(nint device, int question, int count, out int answer);
    [DllImport(OpenAL)] static extern nint alcCreateContext(nint device, nint attributes);
    [DllImport(OpenAL)] static extern byte alcMakeContextCurrent(nint context);
    [DllImport(OpenAL)] static extern void alcDestroyContext(nint context);
    [DllImport(OpenAL)] static extern void alGenSources(int count, out uint source);
    [DllImport(OpenAL)] static extern void alGenBuffers(int count, out uint buffer);
    [DllImport(OpenAL)] static extern void alBufferData(uint buffer, int format, short[] levels, int bytes, int rate);
    [DllImport(OpenAL)] static extern void alSourceQueueBuffers(uint source, int count, in uint buffer);
    [DllImport(OpenAL)] static extern void alSourceUnqueueBuffers(uint source, int count, out uint buffer);
    [DllImport(OpenAL)] static extern void alSourcePlay(uint source);
    [DllImport(OpenAL)] static extern void alGetSourcei(uint source, int question, out int answer);
}
