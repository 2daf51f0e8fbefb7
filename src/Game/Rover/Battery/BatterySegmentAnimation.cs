namespace Dunetrekka.Game;

/// <summary>One cell of a battery gauge. The children of one parent share the charge equally; the first holds the lowest slice.</summary>
public abstract class BatterySegmentAnimation : Component
{
    float segmentStart, segmentEnd;

    /// <summary>Sets how opaque the cell is drawn. It comes from the gauge.</summary>
    public Action<float>? AlphaValueSetter { get; set; }

    /// <summary>The whole charge, from 0 to 1.</summary>
    public float TotalPercent
    {
        set => LocalPercent = segmentStart == segmentEnd ? 0 : Math.Clamp((value - segmentStart) / (segmentEnd - segmentStart), 0, 1);
    }

    /// <summary>How full this cell is.</summary>
    protected abstract float LocalPercent { set; }

    /// <summary>Works out the cell's share of the charge, once all its siblings are there.</summary>
    internal void TakeSlice()
    {
        var index = Object.SiblingIndex;
        var count = (float)Object.Parent!.Children.Count;
        (segmentStart, segmentEnd) = (index / count, (index + 1) / count);
    }
}
