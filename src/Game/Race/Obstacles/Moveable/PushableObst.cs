using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Gives a thing to push the shape and the picture of its kind.</summary>
/// <param name="look">Chooses among the pictures of a kind that has several.</param>
public sealed class PushableObst(PushableKind kind, float mass, Rubble rock, int look) : MoveableObst
{
    const int GiftLooks = 3;

    static readonly Vector2[] boulder =
        [new(-0.3f, -0.5f), new(0.32f, -0.5f), new(0.6f, -0.14f), new(0.48f, 0.3f), new(0.08f, 0.5f), new(-0.4f, 0.38f), new(-0.6f, -0.08f)];

    public override void SetDefaultState()
    {
        Get<Wrapping>()?.Renew();
        base.SetDefaultState();
    }

    protected override void OnCreated()
    {
        var values = Pushable.Of(kind);
        base.OnCreated();
        Body.Mass = mass;
        Body.Material = new(kind.ToString(), values.Friction);
        Rolls = values.IsRound;
        Hardness = values.Hardness;
        if (values.IsRound) Object.Add(new CircleCollider { Radius = values.Size.X / 2 });
        var shown = kind == PushableKind.Gift ? new SceneObject("Whole", Object) : Object;
        shown.ShowOnMinimap(MinimapShapeKind.Obstacle, Bounds.Around(default, values.Size));
        switch (kind)
        {
            case PushableKind.Log:
                Object.AddWorldPicture("log", DrawOrder.Objects);
                break;
            case PushableKind.Puffball:
                // Too soft to hurt parts or the pilot.
                Object.Layer = LayerPresets.TrackDecor;
                Object.AddWorldPicture("puffball", DrawOrder.Objects);
                break;
            case PushableKind.Boulder:
                // Ground to tyres, so that rubble can be driven over.
                Object.Layer = LayerPresets.TerrainDirt;
                Object.Add(new PolygonCollider { Points = boulder });
                Object.AddWorldPicture("boulder", DrawOrder.Objects, palette: rock.Palette);
                break;
            case PushableKind.Gift:
                // Ground to tyres too: what slips under a plough would wear them out.
                Object.Layer = LayerPresets.TerrainDirt;
                AddBevelledBox(values.Size, bevel: 0.04f);
                shown.AddWorldPicture($"gifts#gift_{look % GiftLooks + 1}", DrawOrder.Objects);
                Object.Add(new Wrapping(Body, shown));
                break;
            case PushableKind.Cart:
                Object.Add(new Minecart(Body, values.Size));
                break;
            case PushableKind.IceBlock:
                AddBevelledBox(values.Size, bevel: 0.08f);
                new SceneObject("Ice", Object).Add<IceBlockObstacle>();
                break;
        }
    }
}
