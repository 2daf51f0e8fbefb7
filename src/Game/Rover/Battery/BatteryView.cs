using R3;

namespace Dunetrekka.Game;

/// <summary>Shows a charge by the cells below its object, which empty one after another.</summary>
/// <typeparam name="TTarget">What draws a cell.</typeparam>
public abstract class BatteryView<TTarget> : Component where TTarget : Component
{
    BatterySegmentAnimation[] batterySegments = [];

    public float CellWidth { get; init; } = 0.31f;

    public float CellHeight { get; init; } = 0.15f;

    public int ColumnsCount { get; init => field = Math.Max(value, 1); } = 1;

    /// <param name="values">The energy, and the most there can be.</param>
    public virtual void UpdatePercents(params ReadOnlySpan<float> values)
    {
        foreach (var segment in batterySegments) segment.TotalPercent = ShareOf(values);
    }

    /// <summary>Puts cells that aren't drawn in their places on a grid: column by column, each from the bottom up.</summary>
    public void LayOutSegments()
    {
        var rows = (batterySegments.Length + ColumnsCount - 1) / ColumnsCount;
        foreach (var (index, segment) in batterySegments.Index())
            segment.Object.LocalPosition = new(CellWidth * (index / rows), CellHeight * (index % rows));
    }

    protected static float ShareOf(ReadOnlySpan<float> values) => values[1] > 0 ? Math.Clamp(values[0] / values[1], 0, 1) : 0;

    protected abstract void SetAlpha(TTarget target, float alpha);

    protected override void OnCreated()
    {
        batterySegments = [.. Object.GetAllBelow<BatterySegmentAnimation>(includeInactive: true).OrderBy(cell => cell.Object.SiblingIndex)];
        foreach (var segment in batterySegments)
        {
            var target = segment.Get<TTarget>()!;
            segment.TakeSlice();
            segment.AlphaValueSetter = alpha => SetAlpha(target, alpha);
        }
    }

    /// <summary>Shows the energy of the rover that is racing, if one is.</summary>
    protected IDisposable FollowEnergy() => RoverBlackBox.Instance is not { } rover
        ? Disposable.Empty
        : rover.RealEnergy.Merge(rover.MaxEnergy).Subscribe(_ => UpdatePercents(rover.RealEnergy.Value, rover.MaxEnergy.Value));
}
