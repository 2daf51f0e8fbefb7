using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Keeps its object where another one is drawn, without being sorted with it.</summary>
public sealed class TransformFollower(SceneObject? target) : Component, IBeforeDraw, ITrackPoint, ITrackPointWithChildren
{
    /// <summary>Runs before the particles or the band that it carries.</summary>
    public override int Order => -1;

    public bool FollowsPosition { get; init; } = true;

    public Vector2 PositionOffset { get; init; }

    public bool FollowsRotation { get; init; }

    /// <summary>Degrees.</summary>
    public float RotationOffset { get; init; }

    /// <summary>Whether a band runs by its object's children instead of its target.</summary>
    public bool DetectsChildPoints { get; init; }

    public SceneObject? TargetPoint { get; private set; } = target;

    public IReadOnlyList<SceneObject> ChildPoints { get; private set; } = [];

    public void SetTarget(SceneObject? tr) => TargetPoint = tr;

    /// <summary>Looks for the child points anew; returns whether it has such.</summary>
    public bool DetectUpdate()
    {
        ChildPoints = DetectsChildPoints ? [.. Object.Children] : [];
        return DetectsChildPoints;
    }

    public void BeforeDraw()
    {
        if (TargetPoint is null) return;
        if (FollowsPosition) Object.Position = TargetPoint.Position + PositionOffset;
        if (FollowsRotation) Object.Rotation = TargetPoint.Rotation + RotationOffset;
    }

    protected override void OnCreated()
    {
        DetectUpdate();
        BeforeDraw();
    }
}
