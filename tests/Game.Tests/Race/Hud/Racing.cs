using Dunetrekka.Gallery;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race.Hud;

/// <summary>The whole game at the start of the first race, with a rover that has every gadget.</summary>
public abstract class Racing : IDisposable
{
    private protected readonly TestRun run = RunningGame.Start().EnterMenu();

    protected Racing()
    {
        UIManager.Instance.SetScreen(UiScreens.None);
        CameraManager.Instance.SetCameraTarget(GameCameras.Race, RoverBuilder.Instance.BuildRealRover(TestDesign.WithEveryGadget()).Object);
        UIManager.Instance.SetScreen(UiScreens.Race);
    }

    protected static GameModeState State => GameModeManager.Instance.State;

    protected static RoverBlackBox Rover => RoverBlackBox.Instance!;

    protected static RaceScreen Screen => UIManager.Instance.RaceScreenController;

    protected HeadlessHost Host => run.Host;

    public void Dispose()
    {
        run.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static SceneObject Piece(string name) => Screen.Object.Tree().First(piece => piece.Name == name);

    protected static RoverPhysicsElement Part(string id) => Rover.FindFirstPartByID("part_" + id)!;

    protected static string[] TextsOf(SceneObject piece) => [.. piece.GetAllBelow<Label>().Select(label => label.Text)];

    protected static void Move(float metres)
    {
        RoverBuilder.Instance.Object.Position += new System.Numerics.Vector2(metres, 0);
        foreach (var body in RoverBuilder.Instance.Object.GetAllBelow<Body>()) body.Kind = BodyKind.Kinematic;
    }

    /// <summary>Shows the screen anew, with daily tasks of one mission.</summary>
    protected static void Track(params string[] tasks)
    {
        var manager = CoreData.BasicUserProgress!.AgendasManager;
        TaskDealer.Tell(tasks);
        manager.StartTrackAgendas(manager.Agendas[0].DataItem.MissionId);
        UIManager.Instance.SetScreen(UiScreens.None);
        UIManager.Instance.SetScreen(UiScreens.Race);
    }

    /// <summary>Starts the run with a tap that leaves the rover where it is.</summary>
    protected void StartRun()
    {
        Host.StepSeconds(1);
        Host.Press(Key.Left);
        Assert.Equal(GAME_RUNING, State);
    }
}
