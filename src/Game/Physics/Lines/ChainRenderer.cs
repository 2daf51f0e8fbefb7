using System.Runtime.InteropServices;
using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets a part's band run round its wheels, in place of the one that the part's drawing shows at rest.</summary>
public sealed class ChainRenderer(RoverPhysicsElement part, IEnumerable<RoverPartWheelComponentPhysics> wheels) : Component, IBeforeDraw
{
    const string Band = "band";

    /// <summary>In metres.</summary>
    const float Thickness = 0.16f;

    const float DegreesPerPoint = 18;

    static readonly Color Shade = Color.Hex("#232B45");

    readonly Sprite pattern = App.Assets.Pattern($"parts/{part.Blueprint.Art}_{Band}");
    readonly List<Vector2> points = [];
    readonly RoverPartWheelComponentPhysics[] wheels = [.. wheels.OrderBy(wheel => wheel.Object.LocalPosition.X)];
    readonly float reach = wheels.First().WheelCollider.Radius - Thickness / 2;
    LineRenderer line = null!, inside = null!;

    /// <summary>Radians a second at which the wheels turn, counter-clockwise.</summary>
    public float Speed { get; set; }

    protected override void OnCreated()
    {
        var atRest = part.Figure.Pictures[Band];
        atRest.Object.Active = false;
        inside = Add("Inside", new() { Color = Shade, Width = reach * 2 });
        line = Add("Band", new() { Sprite = pattern, Width = Thickness, IsClosed = true });

        LineRenderer Add(string name, LineRenderer line)
        {
            (line.SortingLayer, line.SortingOrder) = (atRest.SortingLayer, atRest.SortingOrder);
            return new SceneObject(name, Object).Add(line);
        }
    }

    public void BeforeDraw()
    {
        // The wheels of a broken part roll away one by one.
        line.Enabled = inside.Enabled = part.ElementState != ElementStates.Broken;
        var patternLength = Thickness * pattern.Size.X / pattern.Size.Y;
        line.TextureOffset = (line.TextureOffset + Speed * reach * App.Time.Delta / patternLength) % 1;

        points.Clear();
        foreach (var wheel in wheels) points.Add(wheel.Object.Position);
        inside.SetPoints(CollectionsMarshal.AsSpan(points));

        // Clockwise, so that the pattern's upper side is outside: along the top to the last wheel, and back below all others.
        points.Clear();
        for (var i = 0; i < wheels.Length; i++) Bend(Wheel(i - 1), Wheel(i), Wheel(i + 1));
        line.SetPoints(CollectionsMarshal.AsSpan(points));
    }

    Vector2 Wheel(int place) => wheels[(wheels.Length - place) % wheels.Length].Object.Position;

    /// <summary>Lays the band around a wheel between two others.</summary>
    void Bend(Vector2 before, Vector2 wheel, Vector2 after)
    {
        const float Left = 90;
        var (on, turn) = (Angle.Of(wheel - before), Angle.Between(Angle.Of(wheel - before), Angle.Of(after - wheel)));
        // Between two wheels the band turns right about, which might be taken for left.
        if (turn > 150) turn -= 360;
        var steps = turn < 0 ? (int)MathF.Ceiling(-turn / DegreesPerPoint) : 0;
        for (var i = 0; i <= steps; i++)
            points.Add(wheel + reach * Angle.Direction(on + Left + turn * (steps == 0 ? 0.5f : (float)i / steps)));
    }
}
