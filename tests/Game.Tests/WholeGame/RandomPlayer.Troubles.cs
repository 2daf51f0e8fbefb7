using Dunetrekka.LocalCloud;

namespace Dunetrekka.Game.Tests.WholeGame;

/// <summary>What happens to net, window, clock and program.</summary>
partial class RandomPlayer
{
    static readonly TimeSpan[] Jumps =
    [
        TimeSpan.FromMinutes(10), TimeSpan.FromHours(5), TimeSpan.FromDays(1), TimeSpan.FromDays(8), TimeSpan.FromDays(40),
        TimeSpan.FromHours(-1), TimeSpan.FromDays(-2),
    ];

    void Disturb()
    {
        switch (random.Next(20))
        {
            case < 3: DelayAnswers(); break;
            case < 6: LoseAnswers(); break;
            case < 7: CutNet(); break;
            case < 11: MendNet(); break;
            case < 14: Resize(); break;
            case < 17: WindClock(); break;
            case < 19: LookAway(); break;
            default: Restart(); break;
        }
    }

    void DelayAnswers()
    {
        var seconds = Any([0.3, 1, 3, 8]);
        Note($"answers take {seconds} s");
        Faults?.Delay = TimeSpan.FromSeconds(seconds);
    }

    void LoseAnswers()
    {
        var count = Any([1, 1, 2, 5]);
        var isDone = random.Next(3) > 0;
        Note($"the next {count} {(isDone ? "answers" : "requests")} get lost");
        for (var i = 0; i < count; i++) Faults?.Add(isDone ? Fault.LostReply : Fault.LostRequest);
    }

    void CutNet()
    {
        Note("the net is gone");
        Faults?.Outage = true;
    }

    void MendNet()
    {
        Note("the net is well");
        Faults?.Outage = false;
        Faults?.Delay = TimeSpan.Zero;
    }

    void Resize()
    {
        var height = random.Next(360, 1400);
        var width = random.Next(Math.Max(640, height * 4 / 3 + 1), height * 3);
        Note($"the window becomes {width} x {height}");
        App.Screen.Resize(new(width, height));
    }

    void WindClock()
    {
        var jump = Any(Jumps);
        Note($"the clock jumps by {jump}");
        Host.Wind(jump);
    }

    void LookAway()
    {
        var minimises = random.Next(2) == 0;
        var later = random.Next(3) == 0 ? Any(Jumps) : default;
        Note($"{(minimises ? "minimises" : "leaves")} the window for {later}");
        Host.Focus(false);
        if (minimises) Host.Pause(true);
        else Host.Step(random.Next(60));
        Host.Wind(later);
        if (minimises) Host.Pause(false);
        Host.Focus(true);
    }

    void Restart() => Restart(later: random.Next(2) == 0 ? Any(Jumps) : default);

    void Restart(TimeSpan later)
    {
        Note($"restarts after {later}");
        run.Restart(later);
        Host.Step(random.Next(1, 5));
    }
}
