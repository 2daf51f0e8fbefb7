using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// The objects of a blueprint: one for each body, with its pictures below it. Every form of a part begins with them; the race
/// form adds the physics.
/// </summary>
public sealed class Figure
{
    /// <summary>Pictures are a little larger than their cells, or hairlines would show between the parts of a tilted rover.</summary>
    const float Overlap = 1.01f;

    /// <summary>Square metres: that of a whole cell. A thin plate between heavy neighbours would be wrung out of line.</summary>
    const float LinkedInertia = 1 / 6f;

    readonly Dictionary<string, SceneObject> bodies = [];
    readonly Dictionary<string, SpriteRenderer> pictures = [];

    /// <param name="root">Its place is the middle of the whole. It is also the object of a part's main body.</param>
    public Figure(Blueprint blueprint, SceneObject root, string sortingLayer)
    {
        Blueprint = blueprint;
        bodies.Add(PartBlueprint.MainBody, root);
        foreach (var (name, body) in blueprint.Bodies)
        {
            if (name != PartBlueprint.MainBody)
                bodies.Add(name, new(name, root) { LocalPosition = body.At, LocalRotation = body.Turn });
            bodies[name].Layer = (int)body.Layer;
        }
        foreach (var (order, name) in blueprint.Pictures.Keys.Index())
        {
            if (name == PictureBlueprint.Pilot) Pilot = Seat(sortingLayer, order);
            else pictures.Add(name, Draw(name, sortingLayer, order));
        }
    }

    public Blueprint Blueprint { get; }

    public IReadOnlyDictionary<string, SceneObject> Bodies => bodies;

    /// <summary>The pictures by their names. One that moves by itself lies below a further object, about which it turns.</summary>
    public IReadOnlyDictionary<string, SpriteRenderer> Pictures => pictures;

    /// <summary>The driver, if this is a cockpit. He has a sorting group.</summary>
    public Figure? Pilot { get; }

    /// <summary>Makes the bodies solid and joins them; returns the joints by name.</summary>
    public IReadOnlyDictionary<string, Joint> AddPhysics()
    {
        foreach (var (name, body) in Blueprint.Bodies)
        {
            foreach (var shape in body.Shapes) bodies[name].Add(shape.MakeCollider());
            var inertia = MathF.Max(body.Inertia, body.Connections.Length > 0 ? LinkedInertia : 0);
            bodies[name].Add(new Body { Mass = body.Mass, LeastInertia = inertia });
            if (body.CenterOfMass is { } center) bodies[name].Add(new CenterOfMassChanger(center));
        }
        return Blueprint.Joints.ToDictionary(joint => joint.Key, joint => Join(joint.Value));
    }

    /// <summary>Lets the pictures that reach to another body stay with it as it moves.</summary>
    public void LetSpringsFollow()
    {
        foreach (var (name, picture) in Blueprint.Pictures)
            if (picture.To is { } end) pictures[name].Object.Parent!.Add(new SpriteRotatorBy2Points(bodies[end]));
    }

    Figure Seat(string sortingLayer, int order)
    {
        var seat = new SceneObject("Pilot", bodies[PartBlueprint.MainBody]);
        seat.Add(new SortingGroup { SortingLayer = sortingLayer, SortingOrder = order });
        return new(PartBlueprints.Pilot, seat, sortingLayer);
    }

    SpriteRenderer Draw(string name, string sortingLayer, int order)
    {
        var picture = Blueprint.Pictures[name];
        var root = bodies[PartBlueprint.MainBody];
        var holder = bodies[picture.On];
        if (picture.At is { } pivot) holder = new(name, holder) { Position = root.LocalToWorld(pivot), Rotation = root.Rotation };

        var sprite = App.Assets.Sprite(Blueprint.SpriteOf(name));
        return new SceneObject("Picture", holder)
        {
            Position = root.Position, Rotation = root.Rotation, Active = picture.IsShownAtRest,
        }.Add(new SpriteRenderer
        {
            Sprite = sprite, Size = sprite.Size / Sprite.UnitsPerMetre * Overlap,
            SortingLayer = sortingLayer, SortingOrder = order,
        });
    }

    Joint Join(JointBlueprint plan)
    {
        const float Down = 270;
        var root = bodies[PartBlueprint.MainBody];
        var from = bodies[plan.From];
        Joint joint = plan.Kind switch
        {
            JointKind.Fixed => new FixedJoint(),
            JointKind.Hinge => new HingeJoint { Limits = plan.Limits },
            JointKind.Slider => new SliderJoint { Limits = plan.Limits, AxisAngle = Down },
            JointKind.Spring => new SpringJoint { Frequency = plan.Frequency, DampingRatio = plan.Damping },
            _ => new WheelJoint { AxisAngle = Down },
        };
        joint.ConnectedBody = bodies[plan.To].Get<Body>();
        joint.Anchor = from.WorldToLocal(root.LocalToWorld(plan.At ?? Blueprint.Bodies[plan.To].At));
        if (plan.End is { } end) joint.ConnectedAnchor = bodies[plan.To].WorldToLocal(root.LocalToWorld(end));
        return from.Add(joint);
    }
}
