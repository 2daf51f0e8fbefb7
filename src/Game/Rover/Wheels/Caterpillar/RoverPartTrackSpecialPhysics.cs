using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The belt round the hubs of a caterpillar's rollers. It runs with them, and turns those that have no motor.</summary>
public sealed class RoverPartTrackSpecialPhysics : RoverPartBaseSpecialPhysics, IFixedUpdate, IBeforeDraw
{
    /// <summary>Lengths of its pattern for a degree of the rollers.</summary>
    const float TrackMaterialSpeedMultiply = 0.025f;

    /// <summary>Metres.</summary>
    const float Radius = 0.18f, Width = 0.05f;

    Body[] wheels = [], nonDrivenRollers = [];
    SceneObject[] rollerPoints = [];
    Vector2[] points = [];
    LineRenderer belt = null!;

    /// <summary>Degrees a second.</summary>
    public float AvgWheelAngularVelocity
    {
        get
        {
            var sum = 0f;
            foreach (var wheel in wheels) sum += wheel.AngularVelocity;
            return sum / wheels.Length;
        }
    }

    public void FixedUpdate()
    {
        foreach (var roller in nonDrivenRollers) roller.AngularVelocity = AvgWheelAngularVelocity;
    }

    public void BeforeDraw()
    {
        belt.TextureOffset = (belt.TextureOffset + App.Time.Delta * TrackMaterialSpeedMultiply * AvgWheelAngularVelocity) % 1;
        for (var i = 0; i < points.Length; i++) points[i] = rollerPoints[i].Position;
        belt.SetPoints(points);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        var plan = Part.Blueprint;
        var figure = Part.Figure;
        wheels = [.. from body in plan.Bodies where body.Value.Layer == BodyLayer.Wheel orderby body.Value.At.X select BodyOf(body.Key)];
        nonDrivenRollers = [.. plan.Drive.NonDrivenRollers.Select(BodyOf)];

        // Clockwise: round the first roller and the last, and back below the others.
        RoverPartTrackRoller[] rollers =
        [
            Follow(wheels[0], 270, 240, 210, 180, 150, 120, 90), Follow(wheels[^1], 90, 60, 30, 0, -30, -60, -90),
            .. wheels[1..^1].Reverse().Select(wheel => Follow(wheel, 270)),
        ];
        rollerPoints = [.. rollers.SelectMany(roller => roller.RollerPoints)];
        points = new Vector2[rollerPoints.Length];
        belt = new SceneObject("Belt", Object).Add(new LineRenderer
        {
            Sprite = App.Assets.Pattern($"parts/{plan.Art}_band"), Width = Width, IsClosed = true,
            SortingLayer = DrawOrder.Rover, SortingOrder = figure.Pictures["body"].SortingOrder - 1,
        });
        Part.PartWasBroken += _ => belt.Enabled = false;

        Body BodyOf(string name) => figure.Bodies[name].Get<Body>()!;

        RoverPartTrackRoller Follow(Body wheel, params float[] angles) =>
            new SceneObject("Roller", Object).Add(new RoverPartTrackRoller(wheel.Object, Radius, angles));
    }

    protected override void OnDisabled() => belt.TextureOffset = 0;
}
