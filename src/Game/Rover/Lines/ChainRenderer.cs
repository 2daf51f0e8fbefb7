using System.Numerics;
using System.Runtime.InteropServices;

namespace Dunetrekka.Game;

/// <summary>Lets a part's band run round its wheels, in place of the one that the part's drawing shows at rest.</summary>
public sealed class ChainRenderer(Figure figure) : Component, IBeforeDraw
{
    const string Band = "band";

    /// <summary>In metres: of the band, and by which it sags between two wheels.</summary>
    const float Thickness = 0.16f, Sag = 0.08f;

    const float DegreesPerPoint = 18;

    static readonly Color Shade = Color.Hex("#232B45");

    readonly Sprite pattern = App.Assets.Pattern($"parts/{figure.Blueprint.Art}_{Band}");
    readonly float reach = figure.Blueprint.Bodies["wheel"].Shapes[0].Circle!.Value - Thickness / 2;
    readonly List<Vector2> points = [], middles = [];
    readonly SceneObject[] wheels =
    [
        .. from body in figure.Blueprint.Bodies
           where body.Value.Layer == BodyLayer.Wheel
           orderby body.Value.At.X
           select figure.Bodies[body.Key],
    ];

    LineRenderer line = null!, inside = null!;
    SceneObject[] trackPoints = [];
    SceneObject? slack;

    /// <summary>Radians a second at which the wheels turn, counter-clockwise.</summary>
    public float Speed { get; set; }

    /// <summary>What gives the middles of the wheels that the band runs round, from left to right.</summary>
    public List<ITrackPoint> VisualPoints { get; } = [];

    public bool LineEnabled { get => line.Enabled; set => line.Enabled = inside.Enabled = value; }

    /// <summary>Lays the band anew, after its visual points have changed.</summary>
    public void UpdateTrack()
    {
        trackPoints = [.. VisualPoints.SelectMany(PointsOf)];
        Lay();
    }

    /// <summary>Lets the band hang down between its two wheels, and lie on what comes up there.</summary>
    /// <param name="carrier">The body that holds the wheels.</param>
    public void Slacken(SceneObject carrier)
    {
        var between = new SceneObject("Slack", carrier) { Position = (wheels[0].Position + wheels[1].Position) / 2 };
        var caster = between.Add(new TransformGroundCaster(TouchingLayers.Ground, reach + Thickness / 2 + Sag, smoothFactor: 30));
        slack = caster.TargetPoint;
        VisualPoints.Insert(1, caster);
        UpdateTrack();
    }

    /// <summary>Takes the band off its wheels; returns it as a limp loop to be thrown.</summary>
    public SceneObject TakeOff()
    {
        const int Corners = 9;
        const float Limpness = 0.14f;
        Lay();
        Enabled = LineEnabled = false;

        var loop = new SceneObject("Loop", Object);
        var taut = new Spline(points, smooth: false, closed: true);
        var corners = Enumerable.Range(0, Corners).Select(i =>
            loop.WorldToLocal(taut.At(taut.Length * i / Corners)) + Limpness * Angle.Direction(360 * App.Random.NextSingle()));
        var mesh = loop.Add(new RoverSoftTireRenderer(new([.. corners], closed: true), pattern, Thickness)).Mesh;
        mesh.SortingLayer = line.SortingLayer;
        mesh.SortingOrder = line.SortingOrder;
        loop.Add(new BoxCollider { Size = new(Vector2.Distance(wheels[0].Position, wheels[^1].Position) + reach * 2, reach * 2) });
        return loop;
    }

    public void BeforeDraw()
    {
        var patternLength = Thickness * pattern.Size.X / pattern.Size.Y;
        line.TextureOffset = (line.TextureOffset + Speed * reach * App.Time.Delta / patternLength) % 1;
        Lay();
    }

    protected override void OnCreated()
    {
        var atRest = figure.Pictures[Band];
        atRest.Object.Active = false;
        inside = Add("Inside", new() { Color = Shade, Width = reach * 2 });
        line = Add("Band", new() { Sprite = pattern, Width = Thickness, IsClosed = true });
        VisualPoints.InsertRange(0, wheels.Select(wheel => new SceneObject("Point", Object).Add(new TransformFollower(wheel))));
        UpdateTrack();

        LineRenderer Add(string name, LineRenderer line)
        {
            line.SortingLayer = atRest.SortingLayer;
            line.SortingOrder = atRest.SortingOrder;
            return new SceneObject(name, Object).Add(line);
        }
    }

    static IEnumerable<SceneObject> PointsOf(ITrackPoint point) => point switch
    {
        ITrackPointWithChildren { ChildPoints.Count: > 0 } parent => parent.ChildPoints,
        { TargetPoint: { } target } => [target],
        _ => [],
    };

    void Lay()
    {
        middles.Clear();
        // The band runs as if a further wheel stood on the slack.
        foreach (var point in trackPoints) middles.Add(point == slack ? point.Position + point.Up * (reach + Thickness / 2) : point.Position);
        inside.SetPoints(CollectionsMarshal.AsSpan(middles));

        // Clockwise, so that the pattern's upper side is outside: along the top to the last wheel, and back below all others.
        points.Clear();
        for (var i = 0; i < middles.Count; i++) Bend(Middle(i - 1), Middle(i), Middle(i + 1));
        line.SetPoints(CollectionsMarshal.AsSpan(points));
    }

    Vector2 Middle(int place) => middles[(middles.Count - place) % middles.Count];

    /// <summary>Lays the band around a wheel between two others.</summary>
    void Bend(Vector2 before, Vector2 wheel, Vector2 after)
    {
        const float Left = 90, SharpestLeftTurn = 90;
        var on = Angle.Of(wheel - before);
        var turn = Angle.Between(on, Angle.Of(after - wheel));
        // At its ends the band turns right about, which might be taken for left.
        if (turn > SharpestLeftTurn) turn -= 360;
        var steps = turn < 0 ? (int)MathF.Ceiling(-turn / DegreesPerPoint) : 0;
        for (var i = 0; i <= steps; i++)
            points.Add(wheel + reach * Angle.Direction(on + Left + turn * (steps == 0 ? 0.5f : (float)i / steps)));
    }
}
