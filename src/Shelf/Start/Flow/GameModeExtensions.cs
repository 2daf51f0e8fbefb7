namespace Dunetrekka.Game;

public static class GameModeExtensions
{
    /// <summary>Shows the garage at once, with the rover held where it is.</summary>
    public static void StartConstructingRover(this GameMode _)
    {
        CameraManager.Instance.SelectCamera(GameCameras.RoverConstructor);
        UIManager.Instance.SetScreen(UiScreens.None);
        AudioManager.Instance.EngineAudioController.StopEngine(smooth: false);
        RoverBuilder.Instance.DisablePhysics();
        RoverConstructor.Instance.ShowConstructor();
        AudioManager.Instance.BackgroundController.SetBackgroundState(BackgroundType.Menu);
        UIManager.Instance.SetScreen(UiScreens.Constructor);
    }
}
