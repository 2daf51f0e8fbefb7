using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Where the grid is seen: as large as the room around it allows, on that room's floor. The camera is fitted to it.</summary>
sealed class GridFrame : Component, IBeforeDraw
{
    /// <summary>In canvas units.</summary>
    const float LargestCell = 116;

    /// <summary>Before the camera takes its place.</summary>
    public override int Order => -200;

    public void BeforeDraw()
    {
        var cell = Math.Min(Object.Parent!.Rect!.Width / Lattice.Columns, LargestCell);
        Object.Rect!.Size = cell * new Vector2(Lattice.Columns, Lattice.Rows);
        CameraManager.Instance.ResizeConstructorCameraByUI(Object.Rect);
    }
}
