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
    SceneObject? slack;

    /// <summary>Radians a second at which the wheels turn, counter-clockwise.</summary>
    public float Speed { get; set; }

    /// <summary>Lets the band hang down between its two wheels, and lie on what comes up there.</summary>
    /// <param name="carrier">The body that holds the wheels.</param>
    public void Slacken(SceneObject carrier)
    {
        var between = new SceneObject("Slack", carrier) { Position = (wheels[0].Position + wheels[1].Position) / 2 };
        slack = between.Add(new TransformGroundCaster(TouchingLayers.Ground, reach + Thickness / 2 + Sag, smoothFactor: 30)).TargetPoint;
    }

    /// <summary>Takes the band off its wheels; returns it as a limp loop to be thrown.</summary>
    public SceneObject TakeOff()
    {
        const int Corners = 9;
        const float Limpness = 0.14f;
        BeforeDraw();
        Enabled = line.Enabled = inside.Enabled = false;

        var (loop, taut) = (new SceneObject("Loop", Object), new Spline(points, smooth: false, closed: true));
        var corners = Enumerable.Range(0, Corners).Select(i =>
            loop.WorldToLocal(taut.At(taut.Length * i / Corners)) + Limpness * Angle.Direction(360 * App.Random.NextSingle()));
        var mesh = loop.Add(new RoverSoftTireRenderer(new([.. corners], closed: true), pattern, Thickness)).Mesh;
        (mesh.SortingLayer, mesh.SortingOrder) = (line.SortingLayer, line.SortingOrder);
        loop.Add(new BoxCollider { Size = new(Vector2.Distance(wheels[0].Position, wheels[^1].Position) + reach * 2, reach * 2) });
        return loop;
    }

    public void BeforeDraw()
    {
        var patternLength = Thickness * pattern.Size.X / pattern.Size.Y;
        line.TextureOffset = (line.TextureOffset + Speed * reach * App.Time.Delta / patternLength) % 1;

        middles.Clear();
        middles.Add(wheels[0].Position);
        // The band runs as if a further wheel stood on the slack.
        if (slack is not null) middles.Add(slack.Position + slack.Up * (reach + Thickness / 2));
        foreach (var wheel in wheels.AsSpan(1)) middles.Add(wheel.Position);
        inside.SetPoints(CollectionsMarshal.AsSpan(middles));

        // Clockwise, so that the pattern's upper side is outside: along the top to the last wheel, and back below all others.
        points.Clear();
        for (var i = 0; i < middles.Count; i++) Bend(Middle(i - 1), Middle(i), Middle(i + 1));
        line.SetPoints(CollectionsMarshal.AsSpan(points));
    }

    protected override void OnCreated()
    {
        var atRest = figure.Pictures[Band];
        atRest.Object.Active = false;
        inside = Add("Inside", new() { Color = Shade, Width = reach * 2 });
        line = Add("Band", new() { Sprite = pattern, Width = Thickness, IsClosed = true });

        LineRenderer Add(string name, LineRenderer line)
        {
            (line.SortingLayer, line.SortingOrder) = (atRest.SortingLayer, atRest.SortingOrder);
            return new SceneObject(name, Object).Add(line);
        }
    }

    Vector2 Middle(int place) => middles[(middles.Count - place) % middles.Count];

    /// <summary>Lays the band around a wheel between two others.</summary>
    void Bend(Vector2 before, Vector2 wheel, Vector2 after)
    {
        const float Left = 90, SharpestLeftTurn = 90;
        var (on, turn) = (Angle.Of(wheel - before), Angle.Between(Angle.Of(wheel - before), Angle.Of(after - wheel)));
        // At its ends the band turns right about, which might be taken for left.
        if (turn > SharpestLeftTurn) turn -= 360;
        var steps = turn < 0 ? (int)MathF.Ceiling(-turn / DegreesPerPoint) : 0;
        for (var i = 0; i <= steps; i++)
            points.Add(wheel + reach * Angle.Direction(on + Left + turn * (steps == 0 ? 0.5f : (float)i / steps)));
    }
}
