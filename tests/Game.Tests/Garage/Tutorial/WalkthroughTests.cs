using System.Numerics;
using Dunetrekka.Game.Tests.Garage;
using static Dunetrekka.Game.GameModeState;
using static Dunetrekka.Game.TutorialStep;

namespace Dunetrekka.Game.Tests.Garage.Tutorial;

public class WalkthroughTests : Newcomer
{
    static int[] Recorded => [.. Progress.TutorialSteps.Value];

    [Theory]
    [InlineData(1500, 1000)]
    [InlineData(1280, 1024)]
    [InlineData(2520, 1080)]
    public void The_bubbles_of_the_race_cover_nothing_that_they_explain(float width, float height)
    {
        Host.StepSeconds(1);
        App.Screen.Resize(new(width, height));
        Host.StepSeconds(3);
        var race = UI.RaceScreenController;
        var camera = GameManager.Instance.MainCamera;
        var rover = RoverBlackBox.Instance!.GetRoverPhysicsModel.SelectMany(part => part.Object.GetAllBelow<SpriteRenderer>())
            .Select(picture => Bounds.Around(camera.WorldToScreen(picture.Object.Position), new(height / 12)));
        Rect[] explained = [race.Dial, race.CargoPanel, TouchInput.Instance.UiButtonBrake!.Object.Rect!, Target.Object.Rect!];
        var bubbles = Bubbles.ConvertAll(bubble => bubble.Object.Rect!.WorldArea);

        Assert.Equal(5, bubbles.Count);
        Assert.All(bubbles, bubble =>
        {
            Assert.True(RoverConstructor.ContainsBounds(new(default, App.Screen.Size), bubble));
            Assert.Equal([bubble], bubbles.Concat(rover).Concat(explained.Select(piece => piece.WorldArea)).Where(bubble.Overlaps));
            Assert.Contains(explained, piece => piece.WorldArea.Grow(height / 20).Overlaps(bubble));
        });
    }

    [Fact]
    public void The_bubbles_outlast_a_pause_and_go_for_good_with_the_press_that_drives()
    {
        Host.Press(Key.Right);
        Host.StepSeconds(3);
        Host.Press(Key.Escape);
        AssertNothingIsLeft();
        Host.Press(Key.Escape);
        Host.StepSeconds(1);
        Assert.Equal((StartRace, WAITING_RUN), (Active, State));

        Host.Press(Key.D);
        Assert.Equal(GAME_RUNING, State);
        AssertNothingIsLeft();
        Host.StepSeconds(1);
        run.Restart();
        run.WaitFor(WAITING_RUN);
        AssertNothingIsLeft();
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(2520, 1080)]
    public void The_drag_that_the_hand_shows_puts_a_wheel_on_the_rover(float width, float height)
    {
        PlayUntil(WheelBasicUpgradeMoveToConstructor);
        App.Screen.Resize(new(width, height));
        Host.StepSeconds(2);
        var cell = Hand;
        var wheels = Building.Copies(Building.Tyre);
        Host.StepSeconds(1.1);
        Assert.True(WheelItem.Object.Rect!.Contains(Hand));

        Host.Drag(Hand, cell, frames: 30);
        Host.StepSeconds(1);
        Assert.Equal(wheels + 1, Building.Copies(Building.Tyre));
        Assert.False(Building.Constructor.ElementAt(cell)!.IsDisconnected);
        Assert.Equal([3, 26, 27, 28, 29, 30, 31], Recorded);
        AssertNothingIsLeft();
    }

    [Fact]
    public void The_tip_and_the_bubbles_lie_above_the_shadow_and_outlast_a_click_on_it()
    {
        PlayUntil(WheelBasicUpgradeStart);
        foreach (var text in new[] { InGameText.BUBBLE_CAN_UPGRADE, InGameText.BUBBLE_PRESS_IT, InGameText.BUBBLE_PRESS_FOR_UPGRADE })
        {
            Host.StepSeconds(1);
            Host.Click(new(800, 20));
            App.Screen.Resize(App.Screen.Size + new Vector2(150, 0));
            Host.StepSeconds(1);
            var bubble = Assert.Single(Bubbles);
            Assert.Equal(TextPresets.GetLocalization(text), bubble.Text);
            Assert.True(Target.Object.Rect!.WorldArea.Grow(12).Contains(bubble.Arrow.Object.Position));
            Host.Click(MiddleOf(Target));
        }
    }

    [Fact]
    public void A_replay_ends_although_the_upgrade_brings_no_copy_and_no_wheel_is_spare()
    {
        PlayUntil(WheelBasicUpgradeMoveToConstructor);
        Host.StepSeconds(1);
        while (WheelItem.IsAvailable && Building.Constructor.FindPlaceFor(WheelItem.PartTemplate) is { } place)
            Building.Drop(WheelItem.PartTemplate, place.X, place.Y);
        Host.Press(Key.Escape);
        Host.StepSeconds(1);
        RoverPartsManager.Instance.GetLevelPrice(Wheel, 2).Give(updateBar: true);
        new CompositeResource { RoverPartCards = new() { [Wheel] = 20 } }.Give(updateBar: true);
        Tutorial.Step(WheelBasicUpgradeStart);
        Assert.Equal(None, Active);

        DebugOptions.Current.PlayWheelBasicTutorial();
        foreach (var step in new[] { WheelBasicUpgradeStart, WheelBasicUpgradePartTap, WheelBasicUpgradeButtonPartTap })
        {
            Host.StepSeconds(1);
            Assert.Equal(step, Active);
            Host.Click(MiddleOf(Target));
        }
        Host.StepSeconds(1);
        Assert.Equal((WheelBasicUpgradeCloseWindow, 1, 2), (Active, UI.OpenWindowsCount, Progress.RoverParts.Value[Wheel].Level.Value));
        Host.Press(Key.Escape);
        Host.StepSeconds(1);
        AssertNothingIsLeft();
    }

    [Fact]
    public void Requests_are_refused_without_a_script_or_a_target_and_while_something_else_goes_on()
    {
        PlayUntil(WheelBasicUpgradeStart);
        Tutorial.Step(WheelBasicUpgradeReloadObject);
        Assert.Equal(WheelBasicUpgradeStart, Active);

        TutorialManager.SkipTutorialsFromDebug = true;
        Host.Click(MiddleOf(Target));
        Assert.Equal((None, true), (Active, Tutorial.IsStepComplete(WheelBasicUpgradeStart)));

        TutorialManager.SkipTutorialsFromDebug = false;
        TutorialStep[] possible = [WheelBasicUpgradePartTap, WheelBasicUpgradeMoveToConstructor, WheelBasicUpgradeReloadObject];
        foreach (var step in Enum.GetValues<TutorialStep>().Except(possible).Except([XmasRoulette2022])) Tutorial.Step(step, null, true, true);
        UI.OpenWindow(UiWindows.PopUpQuitGame);
        Tutorial.Step(WheelBasicUpgradePartTap);
        Host.Step();
        Tutorial.Step(WheelBasicUpgradePartTap);
        AssertNothingIsLeft();
    }
}
