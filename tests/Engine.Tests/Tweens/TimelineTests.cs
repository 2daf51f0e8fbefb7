using System.Numerics;

namespace Dunetrekka.Engine.Tests.Tweens;

/// <summary>Where the steps of a timeline begin and end, seen from outside at certain times.</summary>
public class TimelineTests
{
    static readonly Dictionary<string, Func<Probe, Tween>> Timelines = new()
    {
        ["append"] = p => new Sequence().Append(p.X(1, 1)).Append(p.Y(1, 1)),
        ["join"] = p => new Sequence().Append(p.X(1, 1)).Append(p.Y(1, 1)).Join(p.X(3, 1)),
        ["join a call"] = p => new Sequence().Append(p.X(1, 1)).Append(() => { }).Join(p.Y(1, 1)),
        ["join an interval"] = p => new Sequence().Append(p.X(1, 1)).AppendInterval(1).Join(p.Y(1, 1)),
        ["insert"] = p => new Sequence().Append(p.X(1, 1)).Insert(0.5, p.Y(1, 1)),
        ["delays"] = p => new Sequence().Append(p.X(1, 1).Delayed(0.5f)).Join(p.Y(1, 1).Delayed(0.5f)),
        ["prepend"] = p => new Sequence().Append(p.X(1, 1)).PrependInterval(1).Join(p.Y(1, 2)),
        ["nesting"] = p => new Sequence().Append(p.X(1, 1)).Append(new Sequence().AppendInterval(0.5f).Append(p.Y(1, 1))),
        ["speed"] = p => new Sequence().Append(Faster(p.X(1, 1))).Append(p.Y(1, 1)),
        ["nested endless"] = p => new Sequence().Append(p.X(1, 1).Looped()).Append(p.Y(1, 1)),
        ["loops"] = p => new Sequence().Append(p.X(1, 0.5f)).Append(p.Y(1, 0.5f)).Looped(2),
        ["no loops"] = p => p.X(1, 1).Looped(0),
        ["yoyo"] = p => new Sequence().Append(p.X(1, 0.5f)).Append(p.Y(1, 0.5f)).Looped(2, yoyo: true),
        ["nested yoyo"] = p => new Sequence().Append(p.X(1, 0.5f).Looped(2, yoyo: true)).Append(p.Y(1, 1)),
        ["eased whole"] = p => new Sequence().Append(new Sequence().Append(p.X(1, 1)).Append(p.Y(1, 1))).Eased(Ease.InQuad),
        ["same value twice"] = p => new Sequence().Append(p.X(1, 0.5f)).Append(p.X(0, 0.5f)).Join(p.Y(1, 0.5f)).Looped(),
        ["by amounts"] = p => new Sequence().Append(p.XBy(1, 0.5f)).Append(p.XBy(1, 0.5f)).Looped(2),
    };

    [Theory]
    [InlineData("append", 0.5, 0.5, 0)]
    [InlineData("append", 1.5, 1, 0.5)]
    [InlineData("join", 1.5, 2, 0.5)]
    [InlineData("join a call", 1.5, 1, 0.5)]
    [InlineData("join an interval", 1.5, 1, 0.5)]
    [InlineData("insert", 0.75, 0.75, 0.25)]
    [InlineData("delays", 1.25, 0.75, 0.25)]
    [InlineData("prepend", 1.5, 0.5, 0.25)]
    [InlineData("nesting", 1.25, 1, 0)]
    [InlineData("nesting", 2, 1, 0.5)]
    [InlineData("speed", 0.25, 0.5, 0)]
    [InlineData("speed", 1, 1, 0.5)]
    [InlineData("nested endless", 1.5, 1, 0.5)]
    [InlineData("loops", 0.75, 1, 0.5)]
    [InlineData("loops", 1.25, 0.5, 0)]
    [InlineData("loops", 3, 1, 1)]
    [InlineData("no loops", 3, 1, 0)]
    [InlineData("yoyo", 1.25, 1, 0.5)]
    [InlineData("yoyo", 1.75, 0.5, 0)]
    [InlineData("yoyo", 3, 0, 0)]
    [InlineData("nested yoyo", 0.75, 0.5, 0)]
    [InlineData("nested yoyo", 1.5, 0, 0.5)]
    [InlineData("eased whole", 1, 0.5, 0)]
    [InlineData("eased whole", 1.7321, 1, 0.5)]
    [InlineData("same value twice", 0.75, 0.5, 0.5)]
    [InlineData("same value twice", 10.25, 0.5, 0)]
    [InlineData("by amounts", 0.75, 1.5, 0)]
    [InlineData("by amounts", 3, 2, 0)]
    public void Steps_run_at_their_time(string timeline, double seconds, float x, float y)
    {
        using var run = new TestRun();
        var probe = new Probe();
        Timelines[timeline](probe);

        run.Host.StepSeconds(seconds);

        Assert.Equal(x, probe.Place.X, 0.003);
        Assert.Equal(y, probe.Place.Y, 0.003);
    }

    static T Faster<T>(T tween) where T : Tween
    {
        tween.Speed = 2;
        return tween;
    }

    sealed class Probe
    {
        public Vector2 Place;

        public Tween X(float to, float seconds) => Tween.To(() => Place.X, x => Place.X = x, to, seconds).Eased(Ease.Linear);

        public Tween Y(float to, float seconds) => Tween.To(() => Place.Y, y => Place.Y = y, to, seconds).Eased(Ease.Linear);

        public Tween XBy(float by, float seconds) => Tween.By(() => Place.X, x => Place.X = x, by, seconds).Eased(Ease.Linear);
    }
}
