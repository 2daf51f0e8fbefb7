using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race.Hud;

public class RepairTests : Racing
{
    static SceneObject Window => UIManager.Instance.GetWindowByType(UiWindows.Repair)!.Object;

    static SceneObject Bubble => Window.Find("Request")!;

    [Fact]
    public void The_kit_works_only_in_a_slow_run_and_its_key_puts_it_away_again()
    {
        Host.Press(Key.R, frames: 5);
        Assert.Equal(WAITING_RUN, State);
        StartRun();
        Rover.RealSpeedGlobal.Value = -40;
        Host.Press(Key.R, frames: 5);
        Assert.Equal(GAME_RUNING, State);
        Host.StepSeconds(2);
        Host.Press(Key.R, frames: 5);
        Assert.Equal(REPAIRING, State);
        Host.Press(Key.R, frames: 5);
        Assert.Equal(GAME_RUNING, State);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_markers_come_when_the_camera_has_turned_and_show_the_real_health(bool wasCameraMoving)
    {
        StartRun();
        var parcel = Part("package_small");
        parcel.BringDamageToPart(parcel.MaxHealth - 2);
        if (wasCameraMoving) CameraManager.Instance.SelectCamera(GameCameras.Race);
        Host.Press(Key.R, frames: 20);
        Assert.Empty(Window.GetAllBelow<RPEHealthUI>());

        Host.StepSeconds(0.5);
        Assert.Equal(Rover.GetRoverPhysicsModel.Count, Window.GetAllBelow<RPEHealthUI>().Count);
        var marker = Window.Find("Healths/" + parcel.Object.Name)!;
        Assert.Equal(ColorPresets.PART_HEALTH_CRITICAL_COLOR, marker.GetBelow<Label>()!.Color);
        Assert.True(marker.Rect!.Contains(GameManager.Instance.MainCamera.WorldToScreen(parcel.Object.Position)));
        Assert.True(Piece("Speedometer").Rect!.WorldArea.Max.Y < 0);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_wheel_or_a_mudguard_left_far_behind_does_not_make_the_rover_tiny(bool isWheel)
    {
        StartRun();
        var wheel = Rover.Wheels[^1].Part;
        if (isWheel) wheel.MakePartDisabled(withEffects: false);
        else wheel.BringDamageToPart(wheel.MaxHealth / 2);
        Host.Step();
        var lost = isWheel ? wheel.Object : wheel.Figure.Bodies["fender"];
        lost.Get<Body>()!.Position -= new System.Numerics.Vector2(60, 0);
        Host.Press(Key.R, frames: 5);
        Host.StepSeconds(1);
        Assert.Equal(REPAIRING, State);
        Assert.InRange(GameManager.Instance.MainCamera.Size, 2, 12);
    }

    [Fact]
    public void The_last_part_clicked_is_repaired_as_far_as_the_points_reach()
    {
        var (frame, parcel) = (Part("sand_frame_3x1"), Part("package_small"));
        var points = Rover.RepairPoints.Value;
        StartRepairs((frame, 3), (parcel, points + 5));
        Click(frame);
        Click(parcel);
        Assert.Equal([$"{parcel.MaxHealth - points - 5}/{parcel.MaxHealth}", $"{points + 5}"], TextsOf(Bubble));

        Host.Click(Bubble.Find("Repair")!.Rect!.WorldCenter);
        Host.StepSeconds(1);
        Assert.Equal((frame.MaxHealth - 3, parcel.MaxHealth - 5), (frame.Health.CurrentValue, parcel.Health.CurrentValue));
        Assert.Equal("0", TextsOf(Piece("Kit"))[1]);
        Click(frame);
        Assert.False(Bubble.Active);
    }

    [Fact]
    public void Enter_repairs_a_whole_part_closes_the_bubble_and_a_pedal_below_the_window_drives_on()
    {
        var (frame, parcel) = (Part("sand_frame_3x1"), Part("package_small"));
        StartRepairs((frame, 3), (parcel, 2));
        Click(frame);
        Host.Press(Key.Enter);
        Host.StepSeconds(1);
        Assert.Equal(["Max"], TextsOf(Window.Find("Healths/" + frame.Object.Name)!));

        Click(parcel);
        Click(frame);
        Assert.False(Bubble.Active);

        Click(parcel);
        Host.Click(Piece("Brake").Rect!.WorldCenter);
        Host.Press(Key.Enter);
        Assert.Equal((GAME_RUNING, false, parcel.MaxHealth - 2), (State, Bubble.Active, parcel.Health.CurrentValue));
    }

    [Fact]
    public void A_flash_does_not_freeze_over_the_repairs()
    {
        StartRun();
        Screen.FlashExplosion();
        Host.Press(Key.R, frames: 30);
        Assert.Equal((REPAIRING, false), (State, Piece("Flash").Active));
    }

    void StartRepairs(params (RoverPhysicsElement Part, int Damage)[] harms)
    {
        StartRun();
        foreach (var (part, damage) in harms) part.BringDamageToPart(damage);
        Host.Click(Piece("Repair").Rect!.WorldCenter);
        Host.StepSeconds(1);
    }

    void Click(RoverPhysicsElement part) => Host.Click(GameManager.Instance.MainCamera.WorldToScreen(part.Object.Position));
}
