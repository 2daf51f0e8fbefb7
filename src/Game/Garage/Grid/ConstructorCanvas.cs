using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What lies before the grid's cells: lines, corners, and the marks of the centre of mass on two edges.</summary>
public sealed class ConstructorCanvas : Component, IBeforeDraw
{
    const int FrontOrder = -12;

    /// <summary>Share of their way that the marks make up in a second.</summary>
    const float Pace = 18;

    SceneObject markX = null!, markY = null!;
    Vector2? shown;

    /// <summary>The place on the grid that the marks glide to.</summary>
    public Vector2 CenterOfMass { get; set; }

    public void BeforeDraw()
    {
        var grid = Lattice.Area;
        var aim = Vector2.Clamp(CenterOfMass, Lattice.Area.Min, Lattice.Area.Max);
        shown = Vector2.Lerp(aim, shown ?? aim, MathF.Exp(-Pace * App.Time.RealDelta));
        markX.LocalPosition = shown.Value with { Y = grid.Max.Y };
        markY.LocalPosition = shown.Value with { X = grid.Max.X };
    }

    protected override void OnCreated()
    {
        ConstructorBackgroundWindow.Draw("Lines", Object, "grid#lines", FrontOrder);
        markX = ConstructorBackgroundWindow.Draw("CenterOfMassMarkX", Object, "mass_mark_x", FrontOrder + 1);
        markY = ConstructorBackgroundWindow.Draw("CenterOfMassMarkY", Object, "mass_mark_y", FrontOrder + 1);
    }

    protected override void OnDisabled() => shown = null;
}
