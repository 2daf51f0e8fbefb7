namespace Dunetrekka.Engine.Tests.Audio;

/// <summary>The file holds half a second at 44,100 Hz, with 440 Hz at half the full volume on the left and silence on the right.</summary>
public sealed class OggTests : IDisposable
{
    readonly string content = Directory.CreateTempSubdirectory("dunetrekka").FullName;
    readonly byte[] file = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Audio/tone.ogg"));
    readonly HeadlessHost host;

    public OggTests() => host = new(new("Test", () => { }) { ContentFolder = content, DataFolder = content });

    [Fact]
    public void It_keeps_its_exact_length_and_is_in_memory_only_while_it_is_heard_or_kept()
    {
        var voice = new Voice(SoundOf(file)) { Loop = true };
        Assert.Equal(0.5, voice.Sound.Length);
        voice.Play();
        host.StepSeconds(0.2);
        Assert.Equal(0.2, voice.Time, 0.001);
        Assert.False(voice.Sound.IsLoaded);

        var heard = host.RecordSound();
        host.StepSeconds(1);
        Assert.Equal(0.5f, heard.Samples.Max(sample => sample.X), 0.05f);
        Assert.Equal(0, heard.Samples.Max(sample => sample.Y), 0.02f);

        voice.Sound.Keep();
        voice.Stop();
        host.Step(2);
        Assert.True(voice.Sound.IsLoaded);

        voice.Play();
        host.Step();
        voice.Stop(fadeSeconds: 0.2f);
        voice.Sound.Release();
        host.Step(2);
        Assert.True(voice.Sound.IsLoaded);
        host.StepSeconds(0.3);
        Assert.False(voice.Sound.IsLoaded);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 60)]
    [InlineData(200, 1500)]
    public void A_damaged_file_is_logged_once_and_stays_silent(int wipedFrom, int wipedTo)
    {
        var errors = new List<string>();
        App.Log.Written += (_, text) => errors.Add(text);
        file.AsSpan(wipedFrom..wipedTo).Clear();
        var voice = new Voice(SoundOf(wipedTo == 0 ? [] : file));
        var heard = host.RecordSound();

        for (var i = 0; i < 2; i++)
        {
            voice.Play();
            Assert.True(host.StepUntil(() => !voice.IsPlaying));
        }

        Assert.Contains("tone", Assert.Single(errors));
        Assert.Equal(0, heard.Samples.Max(sample => sample.Length()));
    }

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(content, recursive: true);
    }

    Sound SoundOf(byte[] bytes)
    {
        File.WriteAllBytes(Path.Combine(Directory.CreateDirectory(Path.Combine(content, "sounds")).FullName, "tone.ogg"), bytes);
        return App.Audio.Sound("tone");
    }
}
