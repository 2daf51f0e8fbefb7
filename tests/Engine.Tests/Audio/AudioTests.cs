using System.Numerics;

namespace Dunetrekka.Engine.Tests.Audio;

public class AudioTests
{
    const int Rate = 48000, PerFrame = 800;

    [Theory]
    [InlineData(0.3f)]
    [InlineData(1f)]
    [InlineData(1.7f)]
    [InlineData(3f)]
    public void Pitch_changes_the_tone_and_the_length_and_leaves_it_clean(float pitch)
    {
        using var run = new TestRun();
        var heard = run.Host.RecordSound();
        var voice = new Voice(Tone(440, seconds: 1)) { Pitch = pitch };
        voice.Play();

        run.Host.StepUntil(() => !voice.IsPlaying);

        Assert.Equal(1 / pitch, heard.Samples.Count / (double)Rate, 0.02);
        var worst = 0f;
        for (var i = PerFrame; i < Rate / pitch - PerFrame; i++)
            worst = Math.Max(worst, Math.Abs(heard.Samples[i].X - 0.5f * MathF.Sin((float)(i * (double)pitch * 440 * Math.Tau / Rate))));
        Assert.True(worst < 0.002, $"strays by {worst}");
    }

    [Fact]
    public void The_sound_card_is_fed_while_no_frame_comes_but_not_while_the_game_is_out_of_sight()
    {
        using var run = new TestRun();
        var card = new HungryCard();
        App.Audio.Connect(card);
        new Voice(Tone(440, seconds: 1)) { Loop = true }.Play();
        run.Host.Step();

        Assert.True(SpinWait.SpinUntil(() => card.LoudBlocks > 100, TimeSpan.FromSeconds(30)));

        App.Pause(true);
        run.Host.Step();
        var before = card.LoudBlocks;
        Thread.Sleep(50);
        Assert.Equal(before, card.LoudBlocks);
    }

    [Fact]
    public void When_the_sound_card_fails_the_game_goes_on_and_sounds_keep_their_time()
    {
        using var run = new TestRun();
        var card = new HungryCard { IsGone = true };
        App.Audio.Connect(card);
        Assert.True(SpinWait.SpinUntil(() => card.IsClosed, TimeSpan.FromSeconds(30)));

        var voice = new Voice(Tone(440, seconds: 1));
        voice.Play();
        run.Host.StepSeconds(0.5);
        Assert.Equal(0.5, voice.Time, 0.02);
        Assert.Single(App.Log.LastLines, line => line.Contains("in silence"));
    }

    [Fact]
    public void What_is_no_number_is_refused_and_the_voice_plays_on()
    {
        using var run = new TestRun();
        var heard = run.Host.RecordSound();
        var voice = new Voice(Tone(440, seconds: 1));
        voice.Play();

        Assert.Throws<ArgumentException>(() => voice.Volume = float.NaN);
        Assert.Throws<ArgumentException>(() => voice.Pitch = float.NaN);
        Assert.Throws<ArgumentException>(() => voice.Position = new(0, float.NaN));
        Assert.Throws<ArgumentException>(() => voice.Time = double.NaN);
        run.Host.StepSeconds(0.1f);

        Assert.Equal(0.5f, heard.Samples.Max(sample => sample.X), 0.01f);
    }

    [Fact]
    public void Nothing_clicks_when_voices_start_in_the_middle_jump_stop_and_change()
    {
        using var run = new TestRun();
        var heard = run.Host.RecordSound();
        var voice = new Voice(Tone(110, seconds: 1), "engine") { Loop = true, Time = 0.123 };
        var steps = new Action[]
        {
            voice.Play, () => voice.Time = 0.777, () => voice.Volume = 0.2f, () => voice.Pitch = 2.7f, () => voice.Position = new(9, 0),
            () => App.Audio.Blend(new(("engine", 0.3f)), 0.01f), () => App.Audio.Blend(new(), 0.01f), () => App.Audio.Volume = 0.5f,
            () => voice.Sound = Tone(90, seconds: 1), voice.Play, () => voice.Stop(), voice.Play, () => voice.Stop(0.2f),
        };
        foreach (var step in steps)
        {
            step();
            run.Host.Step(7);
        }
        run.Host.StepSeconds(0.2);

        // The steepest honest slope: 110 Hz at 2.7 times the speed, and a full fade within a frame.
        var steepest = 2.7f * 110 * MathF.Tau / Rate + 2f / PerFrame;
        for (var i = 1; i < heard.Samples.Count; i++)
            Assert.True(Math.Abs(heard.Samples[i].X - heard.Samples[i - 1].X) < steepest, $"clicks after frame {i / PerFrame}");
        Assert.Equal(Vector2.Zero, heard.Samples[^1]);
    }

    [Fact]
    public void A_loop_has_no_seam_and_tells_its_place()
    {
        using var run = new TestRun();
        var heard = run.Host.RecordSound();
        var voice = new Voice(Tone(441, seconds: 1 / 3.0)) { Loop = true };
        voice.Play();

        run.Host.StepSeconds(1.25);

        Assert.Equal(0.25, voice.Time, 0.001);
        for (var i = 0; i < heard.Samples.Count; i++)
            Assert.Equal(Math.Sin(i * 441 * Math.Tau / Rate), heard.Samples[i].X / 0.5, 0.005);
    }

    [Fact]
    public void Voices_keep_the_same_time_whether_or_not_anybody_listens_and_while_the_game_stands_still()
    {
        Assert.Equal(EndingFrame(record: false), EndingFrame(record: true));

        static int EndingFrame(bool record)
        {
            using var run = new TestRun();
            if (record) run.Host.RecordSound();
            App.Time.Scale = 0;
            var voice = new Voice(Tone(100, seconds: 1));
            voice.Play();
            for (var frame = 1; ; frame++)
            {
                voice.Pitch = 0.5f + frame % 10 * 0.1f;
                run.Host.Step();
                if (!voice.IsPlaying) return frame;
            }
        }
    }

    [Fact]
    public void Sounds_of_the_world_come_from_their_side_and_fade_with_the_distance()
    {
        using var run = new TestRun();
        var heard = run.Host.RecordSound();
        App.Audio.Listener = new(100, 0);

        var near = Loudness(new(100, 1));
        var right = Loudness(new(110, 0));
        var farLeft = Loudness(new(75, 0));

        Assert.Equal(near.X, near.Y, 0.001);
        Assert.True(right.Y > 2 * right.X && right.X > 0);
        Assert.True(farLeft.X > 2 * farLeft.Y && farLeft.X < right.Y);
        Assert.Equal(Vector2.Zero, Loudness(new(200, 0)));

        Vector2 Loudness(Vector2 at)
        {
            var voice = new Voice(Tone(480, seconds: 1)) { Position = at };
            voice.Play();
            run.Host.Step(2);
            voice.Stop();
            run.Host.Step(2);
            return heard.Samples.TakeLast(4 * PerFrame).Aggregate(Vector2.Zero, Vector2.Max);
        }
    }

    [Fact]
    public void Many_loud_voices_bend_instead_of_breaking()
    {
        using var run = new TestRun();
        var heard = run.Host.RecordSound();
        for (var i = 0; i < 20; i++) new Voice(Tone(200, seconds: 0.1)).Play();

        run.Host.StepSeconds(0.2);

        Assert.InRange(heard.Samples.Max(sample => sample.X), 0.9f, 1f);
    }

    [Fact]
    public void A_sound_file_tells_its_length_at_once_and_begins_when_it_has_loaded()
    {
        var content = Directory.CreateTempSubdirectory("dunetrekka").FullName;
        Directory.CreateDirectory(Path.Combine(content, "sounds"));
        short[] leftAndRight = [.. Enumerable.Range(0, 24000).SelectMany(i => new short[] { 16384, (short)(i % 2 * 2) })];
        WavFile.Write(Path.Combine(content, "sounds/step.wav"), 24000, channels: 2, leftAndRight);
        using (var host = new HeadlessHost(new("Test", () => { }) { ContentFolder = content, DataFolder = content }))
        {
            var heard = host.RecordSound();
            var voice = App.Audio.Play("step");
            Assert.Equal(1, voice.Sound.Length);

            host.StepUntil(() => !voice.IsPlaying);

            Assert.InRange(heard.Samples.Count, Rate, Rate + 2 * PerFrame);
            Assert.Equal(0.5f, heard.Samples[Rate / 2].X, 0.001f);
            Assert.Equal(0, heard.Samples[Rate / 2].Y, 0.001f);
        }
        Directory.Delete(content, recursive: true);
    }

    [Fact]
    public void A_missing_sound_is_logged_by_name_once_and_stays_silent()
    {
        using var run = new TestRun();
        App.Audio.Play("no_such_sound");
        var voice = App.Audio.Play("no_such_sound");

        run.Host.Step();

        Assert.False(voice.IsPlaying);
        Assert.Contains("no_such_sound", Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void A_group_can_be_recorded_apart_from_the_others()
    {
        using var run = new TestRun();
        var (all, low, high) = (run.Host.RecordSound(), run.Host.RecordSound("low"), run.Host.RecordSound("high"));
        new Voice(Tone(100, seconds: 1), "low") { Volume = 0.8f }.Play();
        run.Host.Step(2);
        new Voice(Tone(480, seconds: 1), "high") { Volume = 0.4f }.Play();

        run.Host.Step(2);

        Assert.Equal(0.2f, high.Samples.Max(sample => sample.X), 0.001f);
        Assert.Equal(all.Samples, low.Samples.Zip(high.Samples, Vector2.Add));
    }

    /// <summary>A sine at half the full volume.</summary>
    static Sound Tone(double frequency, double seconds)
    {
        var samples = new short[(int)Math.Round(seconds * Rate)];
        for (var i = 0; i < samples.Length; i++) samples[i] = (short)(Math.Sin(i * frequency * Math.Tau / Rate) * short.MaxValue / 2);
        return new($"{frequency} Hz", Rate, samples);
    }

    sealed class HungryCard : ISoundCard
    {
        public volatile int LoudBlocks;
        public volatile bool IsGone, IsClosed;

        public int CountWaiting() => IsGone ? throw new IOException() : 0;

        public void Play(ReadOnlySpan<Vector2> block) => LoudBlocks += block.ToArray().Any(sample => sample.X > 0.4f) ? 1 : 0;

        public void Dispose() => IsClosed = true;
    }
}
