namespace Dunetrekka.Game;

/// <summary>Where the grid is seen. The camera is fitted to it, at the scale that it has on the screen.</summary>
sealed class GridFrame : Component, IBeforeDraw
{
    /// <summary>Runs before the camera takes its place.</summary>
    public override int Order => -200;

    public void BeforeDraw() => CameraManager.Instance.ResizeConstructorCameraByUI(Object.Rect!);
}
