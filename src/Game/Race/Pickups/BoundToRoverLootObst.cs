using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A pickup that flies after the rover until it has caught up.</summary>
public class BoundToRoverLootObst(string picture) : LootObst(picture), IBeforeDraw
{
    const float MoveToTargetTime = 0.4f, SizeBlimpTime = 0.15f, OnCollectSize = 1.1f, OnDisableSize = 0.3f;

    SceneObject? target;
    Vector2 offsetFromRover;
    float flown;
    Tween? sizing;

    public void BeforeDraw()
    {
        if (target is null) return;
        if (!target.IsAlive())
        {
            Vanish();
            return;
        }
        var isUnderway = flown <= MoveToTargetTime;
        flown += App.Time.Delta;
        var share = Math.Min(flown / MoveToTargetTime, 1);
        VisualModel.Position = target.Position + offsetFromRover * (1 - share * share);
        if (isUnderway && flown > MoveToTargetTime) Resize(OnDisableSize).OnComplete(Vanish);
    }

    public override void SetDefaultState()
    {
        base.SetDefaultState();
        sizing?.Kill();
        target = null;
        MainSpriteRenderer!.SortingLayer = DrawOrder.Objects;
    }

    protected override void StartCollectAnimation()
    {
        target = RoverBlackBox.Instance!.Object;
        offsetFromRover = VisualModel.Position - target.Position;
        flown = 0;
        MainSpriteRenderer!.SortingLayer = DrawOrder.Front;
        Resize(OnCollectSize);
    }

    Tween Resize(float size)
    {
        sizing?.Kill();
        return sizing = VisualModel.TweenScale(size, SizeBlimpTime);
    }

    void Vanish()
    {
        target = null;
        DisableView();
    }
}
