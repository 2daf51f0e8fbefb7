namespace Dunetrekka.Game;

/// <summary>A needle and a number for the speed, a ring of cells and a number for the battery.</summary>
public sealed class Speedometer(Rect needle, Label speed, IReadOnlyList<Image> cells, Label charge) : Component
{
    const float AngleAtRest = 166, Sweep = 152;

    /// <summary>The needle's way, from 0 to 1.</summary>
    public float Needle { get; set => needle.Object.LocalRotation = AngleAtRest - Sweep * (field = Math.Clamp(value, 0, 1)); }

    public string Speed { get => speed.Text; set => speed.Text = value; }

    /// <summary>The share of cells that are lit.</summary>
    public float Battery
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < cells.Count; i++) cells[i].Enabled = i < value * cells.Count - 0.01f;
        }
    }

    public string Charge { get => charge.Text; set => charge.Text = value; }
}
