namespace Dunetrekka.Engine;

/// <summary>How a tween speeds up and slows down on its way. An ease that nobody chose is <see cref="OutQuad"/>.</summary>
public readonly record struct Ease
{
    enum Shape : byte { Quad, Linear, Cubic, Quart, Quint, Sine, Expo, Back, Elastic }

    enum Side : byte { Out, In, Both }

    readonly Shape shape;
    readonly Side side;
    readonly float overshoot;
    readonly float period;
    readonly Curve? curve;

    Ease(Shape shape, Side side, float overshoot = 0, float period = 0)
    {
        this.shape = shape;
        this.side = side;
        this.overshoot = overshoot;
        this.period = period;
    }

    Ease(Curve curve) => this.curve = curve;

    public static Ease Linear => new(Shape.Linear, Side.In);
    public static Ease InQuad => new(Shape.Quad, Side.In);
    public static Ease OutQuad => new(Shape.Quad, Side.Out);
    public static Ease InOutQuad => new(Shape.Quad, Side.Both);
    public static Ease InCubic => new(Shape.Cubic, Side.In);
    public static Ease OutCubic => new(Shape.Cubic, Side.Out);
    public static Ease InOutCubic => new(Shape.Cubic, Side.Both);
    public static Ease InQuart => new(Shape.Quart, Side.In);
    public static Ease OutQuart => new(Shape.Quart, Side.Out);
    public static Ease OutQuint => new(Shape.Quint, Side.Out);
    public static Ease InOutQuint => new(Shape.Quint, Side.Both);
    public static Ease InSine => new(Shape.Sine, Side.In);
    public static Ease OutSine => new(Shape.Sine, Side.Out);
    public static Ease InOutSine => new(Shape.Sine, Side.Both);
    public static Ease InExpo => new(Shape.Expo, Side.In);
    public static Ease OutExpo => new(Shape.Expo, Side.Out);
    public static Ease InBack => new(Shape.Back, Side.In);
    public static Ease OutBack => new(Shape.Back, Side.Out);
    public static Ease InOutBack => new(Shape.Back, Side.Both);
    public static Ease OutElastic => new(Shape.Elastic, Side.Out);
    public static Ease InOutElastic => new(Shape.Elastic, Side.Both);

    /// <summary>A curve over 0 to 1.</summary>
    public static implicit operator Ease(Curve curve) => new(curve);

    /// <summary>Sets how far back and elastic eases overshoot, and the period of elastic ones; other eases stay as they are.</summary>
    public Ease With(float overshoot, float period = 0) => curve is null ? new(shape, side, overshoot, period) : this;

    /// <summary>The share of the way that is done at a share of the time.</summary>
    public double At(double time)
    {
        if (curve is not null) return curve.At((float)time);
        if (time <= 0) return 0;
        if (time >= 1) return 1;
        return side switch
        {
            Side.In => SpeedUp(time),
            Side.Out => 1 - SpeedUp(1 - time),
            _ => time < 0.5 ? SpeedUp(2 * time) / 2 : 1 - SpeedUp(2 - 2 * time) / 2,
        };
    }

    double SpeedUp(double time) => shape switch
    {
        Shape.Quad => time * time,
        Shape.Cubic => time * time * time,
        Shape.Quart => time * time * time * time,
        Shape.Quint => time * time * time * time * time,
        Shape.Sine => 1 - Math.Cos(time * Math.PI / 2),
        Shape.Expo => (Math.Pow(2, 10 * time) - 1) / 1023,
        Shape.Back => PullBack(time, overshoot > 0 ? overshoot : 1.70158),
        Shape.Elastic => Swing(time, Math.Max(overshoot, 1), period > 0 ? period : 0.3),
        _ => time,
    };

    static double PullBack(double time, double by) => time * time * ((by + 1) * time - by);

    static double Swing(double time, double height, double period)
    {
        var delay = period / Math.Tau * Math.Asin(1 / height);
        return -height * Math.Pow(2, 10 * (time - 1)) * Math.Sin((time - 1 - delay) * Math.Tau / period);
    }
}
