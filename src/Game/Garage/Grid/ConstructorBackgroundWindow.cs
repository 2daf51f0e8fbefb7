using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The grid behind the parts. Cells light up under parts and beside their screws; two marks follow the centre of mass.</summary>
public sealed class ConstructorBackgroundWindow : Component
{
    const float LitAlpha = 0.25f, DimAlpha = 0.1f;

    /// <summary>From a screw to the middles of the cells that it lights.</summary>
    const float Reach = 0.6f;

    const int BackOrder = -20;

    readonly List<SpriteRenderer> cells = [];
    ConstructorCanvas front = null!;

    /// <summary>All that is drawn; it is off until the menu shows it.</summary>
    public SceneObject ParentCanvas { get; private set; } = null!;

    /// <summary>Holds the cells, row by row from the lower left.</summary>
    public SceneObject ConstructorGrid { get; private set; } = null!;

    /// <param name="footprints">In the places of the grid, as the screws are.</param>
    public void UpdateCellsFilling(List<Bounds> footprints, List<Vector2> connectors)
    {
        Span<bool> isLit = stackalloc bool[cells.Count];
        foreach (var footprint in footprints) Light(isLit, footprint, around: null);
        foreach (var screw in connectors) Light(isLit, Bounds.Around(screw, new(2 * Reach)), screw);
        for (var i = 0; i < cells.Count; i++) cells[i].Color = Color.White.WithAlpha(isLit[i] ? LitAlpha : DimAlpha);
    }

    /// <param name="point">In the world.</param>
    public void SetCenterOfMass(Vector2 point) => front.CenterOfMass = Object.WorldToLocal(point);

    public void UpdateCellsList()
    {
        cells.Clear();
        cells.AddRange(ConstructorGrid.GetAllBelow<SpriteRenderer>(includeInactive: true));
    }

    protected override void OnCreated()
    {
        ParentCanvas = new("Canvas", Object) { Active = false };
        Draw("Glass", ParentCanvas, "grid#glass", BackOrder - 1);
        ConstructorGrid = new("Cells", ParentCanvas);
        foreach (var place in Lattice.PlacesFor((1, 1))) Draw("Cell", ConstructorGrid, "cell", BackOrder).LocalPosition = place;
        front = new SceneObject("Front", ParentCanvas).Add(new ConstructorCanvas());
        UpdateCellsList();
        UpdateCellsFilling([], []);
    }

    internal static SceneObject Draw(string name, SceneObject parent, string art, int order) => new SceneObject(name, parent).Add(
        new SpriteRenderer { Sprite = App.Assets.Sprite("garage/" + art), SortingLayer = DrawOrder.Constructor, SortingOrder = order }).Object;

    /// <summary>Lights the cells whose middles lie in an area, and near enough to a screw if there is one.</summary>
    static void Light(Span<bool> isLit, Bounds area, Vector2? around)
    {
        var first = Lattice.Area.Min + new Vector2(RoverConstructor.GRID_STEP / 2);
        var (from, to) = (area.Min - first, area.Max - first);
        for (var row = Math.Max((int)MathF.Ceiling(from.Y), 0); row <= to.Y && row < Lattice.Rows; row++)
            for (var column = Math.Max((int)MathF.Ceiling(from.X), 0); column <= to.X && column < Lattice.Columns; column++)
                if (around is not { } screw || Vector2.Distance(first + new Vector2(column, row), screw) < Reach)
                    isLit[row * Lattice.Columns + column] = true;
    }
}
