using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>A part as it stands on the grid: its cells, its screws, how it is turned. It has no bodies, and can be shown anywhere.</summary>
public sealed partial class RoverModelElement : Component
{
    public const string CONNECTION_POINT_CONTAINER_NAME = "ConnectionPoints";
    public const float ZOOM_DND_ELEMENT = 1.1f, ROTATE_ANIMATION_TIME = 0.2f, FLIP_ANIMATION_TIME = 0.1f;

    /// <summary>How far a footprint may stick out before it takes another cell.</summary>
    public const float PartCellBulgeValue = 0.25f;

    /// <summary>Of the footprint within the cells, so that neighbours don't overlap.</summary>
    const float Inset = 0.04f;

    readonly (int Width, int Height) defaultCellsSize;
    Tween? motion;

    internal RoverModelElement(RoverPartDataItem part, SceneObject thing)
    {
        PartDataItem = part;
        Blueprint = PartBlueprints.All[part.ID];
        defaultCellsSize = (CountCells(Blueprint.Cells.Width - 2 * Inset), CountCells(Blueprint.Cells.Height - 2 * Inset));

        picture = new("Picture", thing);
        ModelContainer = new("Model", picture);
        sortingGroup = ModelContainer.Add(new SortingGroup { SortingLayer = DrawOrder.Constructor, SortingOrder = Blueprint.Order });
        var figure = new Figure(Blueprint, ModelContainer, DrawOrder.Constructor);
        PilotContainer = figure.Pilot?.Bodies[PartBlueprint.MainBody];
        PilotContainer?.Add(new PilotSkinner(figure.Pilot!));
        PartModelLights =
            [.. Blueprint.Lights.Select(glow => new SceneObject("Light", ModelContainer) { LocalPosition = glow.At }.Add(glow.MakeLight()))];
        FreezRotationObjects = [.. figure.Bodies.Values.Where(body => body.Layer == LayerPresets.RoverPhysicWheels)];
        ExtraParts = Shown(PictureShown.WithExtra);
        NotExtraParts = Shown(PictureShown.WithoutExtra);

        ConnectionPointContainer = new(CONNECTION_POINT_CONTAINER_NAME, picture);
        marks = ConnectionPointContainer.Add(new SortingGroup { SortingLayer = DrawOrder.Constructor, SortingOrder = MarksOrder });
        NearElements = [.. Blueprint.ConnectionPoints.Select(AddNode)];

        SceneObject[] Shown(PictureShown when) =>
            [.. Blueprint.Pictures.Where(one => one.Value.Shown == when).Select(one => figure.Pictures[one.Key].Object)];
    }

    public RoverPartDataItem PartDataItem { get; }

    public PartBlueprint Blueprint { get; }

    public string ID => PartDataItem.ID;

    /// <summary>The part's name in the design.</summary>
    public string ElementName => ElementNames.Mirrored(ElementNames.Clean(Object.Name), Pose.IsMirrored);

    /// <summary>The part's screws, in the order of its description.</summary>
    public ConnectionNode[] NearElements { get; }

    /// <summary>The parts that it is screwed to, once for each screw.</summary>
    public IEnumerable<RoverModelElement> Neighbours
    {
        get
        {
            foreach (var node in NearElements)
                if (node.NearElement is { } neighbour) yield return neighbour;
        }
    }

    /// <summary>Whether the garage may link the part to others.</summary>
    public bool IsConnectable { get; private set; } = true;

    /// <summary>Degrees from 0 to 359; during a turn those at its end.</summary>
    public int RotateAngle { get; set => field = (value % 360 + 360) % 360; }

    /// <summary>The part's scale, in which a negative side is mirrored.</summary>
    public Vector2 FlipPosition => Object.LocalScale;

    /// <summary>Where and how it stands. Mirrored upside down is the same as mirrored sideways and turned by half.</summary>
    public PartPose Pose =>
        new(Object.LocalPosition, (RotateAngle + (FlipPosition.Y < 0 ? 180 : 0)) % 360, FlipPosition.X * FlipPosition.Y < 0);

    /// <summary>From its place to the middle of the part that races.</summary>
    public Vector2 CenterOfElement => Vector2.Zero;

    public Vector2 RotationCenterOfElement => Blueprint.TurningPoint;

    /// <summary>What it turns about, in the world.</summary>
    public Vector2 RotationPoint => Object.Position + Object.LocalToWorldDirection(RotationCenterOfElement);

    public (int Width, int Height) SizeInGridCells => Lattice.Turned(defaultCellsSize, RotateAngle);

    /// <summary>The whole cells that it takes on the grid.</summary>
    public Bounds Area => Lattice.AreaOf(Object.LocalPosition, SizeInGridCells);

    /// <summary>Its footprint on the grid; none while it turns, is mirrored or leaves.</summary>
    public Bounds? PartPolygon => IsConnectable && !IsTurning ? Area.Grow(-Inset) : null;

    /// <summary>Whether a turn or a mirror is under way.</summary>
    public bool IsTurning => motion is not null;

    /// <summary>Kilograms with which it races.</summary>
    public float Mass => PartDataItem.Mass;

    /// <summary>The centre of mass, in the world.</summary>
    public Vector2 CenterOfMass => Object.Position;

    /// <summary>The pictures that are shown while the player owns the part's extra.</summary>
    public IReadOnlyList<SceneObject> ExtraParts { get; }

    /// <summary>The pictures that are shown until the player owns the part's extra.</summary>
    public IReadOnlyList<SceneObject> NotExtraParts { get; }

    /// <summary>The objects that stay upright however the part is turned.</summary>
    public IReadOnlyList<SceneObject> FreezRotationObjects { get; }

    /// <summary>The cells that a footprint of some length takes.</summary>
    public static int CountCells(float size) => (int)(size % 1 <= PartCellBulgeValue ? MathF.Floor(size) : MathF.Ceiling(size));

    public bool Allows(ModelElementToolbarComponents tool) => (PartDataItem.NeededMEToolbarComponent & tool) != 0;

    /// <summary>Lets it stand as in a design, under the name that it has there.</summary>
    public void PlaceAs(RoverDataModelElement element)
    {
        Object.Name = element.ElementName;
        element.Pose.ApplyTo(Object);
        Stand(element.Position, element.Rotation);
    }

    /// <summary>The part as a design holds it.</summary>
    public RoverDataModelElement ToData() => new(ID, ElementName, Pose,
        from node in NearElements
        where node.NearElement is not null
        select (node.NearElement!.ElementName, node.JoinPoint));

    /// <summary>Turns it about its rotation point at once.</summary>
    public void TurnBy(int angle) => Stand(PlaceAfter(angle), RotateAngle + angle);

    /// <summary>Turns it about its rotation point, the short way round.</summary>
    public void AddRotateAngle(int angleToAdd, Action<RoverModelElement>? onComplete)
    {
        CompleteMotion();
        if (angleToAdd == 0)
        {
            onComplete?.Invoke(this);
            return;
        }
        if (angleToAdd > 180) angleToAdd -= 360;
        var from = RotateAngle;
        var end = PlaceAfter(angleToAdd);
        var pivot = Pivot;
        RotateAngle += angleToAdd;
        var turn = Tween.Value(from, from + (float)angleToAdd, ROTATE_ANIMATION_TIME, angle =>
            Show(pivot - Angle.Rotate(RotationCenterOfElement, angle), angle));
        Move(turn.Eased(Ease.OutBack).OnComplete(() => Stand(end, RotateAngle)), onComplete);
    }

    /// <summary>Mirrors it between the grid's left and right.</summary>
    public void MakeFlip(Action<RoverModelElement>? onComplete)
    {
        CompleteMotion();
        var mirrored = FlipPosition * (RotateAngle % 180 == 0 ? new Vector2(-1, 1) : new(1, -1));
        Move(Object.TweenScale(mirrored, FLIP_ANIMATION_TIME).OnComplete(() => Object.LocalScale = mirrored), onComplete);
    }

    /// <summary>Ends a turn or mirror now, with all that follows on it.</summary>
    public void CompleteMotion()
    {
        while (motion is { IsActive: true } running) running.Kill(complete: true);
    }

    /// <summary>For a part that leaves the grid, or is shown elsewhere: no marks, no footprint, no links.</summary>
    public void DisableConnectionPointsContainer() => ConnectionPointContainer.Active = IsConnectable = false;

    /// <summary>Lets the garage link the part again. The marks of its screws stay hidden.</summary>
    public void EnableConnectionPointsContainer() => IsConnectable = true;

    protected override void OnCreated()
    {
        RotateAngle = (int)MathF.Round(Object.LocalRotation);
        foreach (var light in PartModelLights) light.Enabled = !LightController.IsDay;
        if (!RoverPartsManager.Instance.HasExtraProperty(ID)) return;
        CoreData.BasicUserProgress?.GetRoverPartProgressByID(ID)?.Extra.Subscribe(isOwned =>
        {
            foreach (var extra in ExtraParts) extra.Active = isOwned;
            foreach (var plain in NotExtraParts) plain.Active = !isOwned;
        }).EndWith(this);
    }

    Vector2 Pivot => Object.LocalPosition + PartPose.Turn(RotationCenterOfElement, RotateAngle);

    Vector2 PlaceAfter(int turn) => Pivot - PartPose.Turn(RotationCenterOfElement, RotateAngle + turn);

    void Stand(Vector2 place, int angle)
    {
        RotateAngle = angle;
        Show(place, RotateAngle);
    }

    void Show(Vector2 place, float angle)
    {
        Object.LocalPosition = place;
        Object.LocalRotation = angle;
        foreach (var upright in FreezRotationObjects) upright.Rotation = 0;
    }

    void Move(Tween tween, Action<RoverModelElement>? onComplete) => motion = tween.BoundTo(this).OnComplete(() =>
    {
        motion = null;
        onComplete?.Invoke(this);
    });

    ConnectionNode AddNode(ConnectionPoint screw) => new(new SceneObject("NodeMark", ConnectionPointContainer) { LocalPosition = screw.Place }
        .Add(new SpriteRenderer { Sprite = SpriteHelperUI.Instance.ConnectionMarkSprite, Size = new(0.26f) }))
    { IsMeeting = false };
}
