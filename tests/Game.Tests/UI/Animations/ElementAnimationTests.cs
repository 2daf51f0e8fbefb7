using System.Numerics;

namespace Dunetrekka.Game.Tests.UI;

public class ElementAnimationTests
{
    static Picture AddPiece(Component? parent = null) =>
        (parent ?? App.Scenes.Active.AddCanvas("Canvas")).AddColor("Piece", Color.White).Pin(At.Center, default, new(400, 100));

    [Fact]
    public void Only_the_first_sequence_begins_from_the_start_state_by_itself()
    {
        using var run = new TestRun();
        var piece = AddPiece();
        var animation = piece.Object.Add<FadeScaleAnimationUI>();
        var first = animation.GetAnimationSequence();
        Assert.Equal((0, 0), (piece.Object.LocalScale.X, piece.Get<Group>()!.Alpha));
        run.Host.StepSeconds(0.4);
        Assert.NotSame(first, animation.GetAnimationSequence());
        Assert.Equal((1, 1), (piece.Object.LocalScale.X, piece.Get<Group>()!.Alpha));
    }

    [Fact]
    public void A_slide_ends_where_the_element_stood_when_it_began_to_play()
    {
        using var run = new TestRun();
        var piece = AddPiece();
        new Sequence().Insert(1, piece.Object.Add<FadeFromPositionAnimationUI>().GetAnimationSequence());
        piece.Rect.AnchoredPosition = new(5, 200);
        run.Host.StepSeconds(1.05);
        Assert.InRange(piece.Rect.AnchoredPosition.Y, 240, 280);
        run.Host.StepSeconds(0.3);
        Assert.Equal((new Vector2(5, 200), 1), (piece.Rect.AnchoredPosition, piece.Get<Group>()!.Alpha));
    }

    [Fact]
    public void A_chest_chimes_once_and_its_flash_is_over_at_the_end()
    {
        using var run = new TestRun();
        var piece = AddPiece();
        var mask = AddPiece(piece);
        var chimes = 0;
        AudioManager.Instance.Played += _ => chimes++;
        piece.Object.Add(new FadeScaleWithMaskAnimationUI(mask)).GetAnimationSequence();
        run.Host.StepSeconds(0.25);
        Assert.Equal(1, mask.Color.A, 0.05f);
        run.Host.StepSeconds(0.2);
        Assert.Equal((1, 0), (chimes, mask.Color.A));
    }

    [Fact]
    public void The_offer_of_doubled_coins_punches_only_after_it_has_landed_and_brings_its_button()
    {
        using var run = new TestRun();
        var offer = AddPiece();
        var (coins, x2, button) = (AddPiece(offer), AddPiece(offer), AddPiece(offer));
        var sequence = offer.Object
            .Add(new AdsContainerAnimationUI(
                AddPiece(offer).Rect, AddPiece(offer).Rect, coins.Rect, x2.Rect, button.Object.Add<ScaleAnimationUI>()))
            .GetAnimationSequence();
        Assert.Equal(0.75f, sequence.Duration, 0.001f);
        sequence.GoTo(0.44f);
        Assert.True(coins.Object.LocalScale.X > 1.1f);
        Assert.Equal((1, 0), (x2.Object.LocalScale.X, x2.Rect.AnchoredPosition.X));
        sequence.Complete();
        Assert.Equal((15, 1), (x2.Rect.AnchoredPosition.X, button.Object.LocalScale.X));
    }

    [Fact]
    public void A_second_bump_takes_over_from_the_first()
    {
        using var run = new TestRun();
        var piece = AddPiece();
        var bump = piece.Object.Add<ScaleBumpAnimationUI>();
        bump.Play();
        run.Host.StepSeconds(0.1);
        var reached = piece.Object.LocalScale.X;
        bump.Play();
        run.Host.Step();
        Assert.Equal(reached, piece.Object.LocalScale.X, 0.01f);
        run.Host.StepSeconds(0.35);
        Assert.Equal(1, piece.Object.LocalScale.X);
    }

    [Fact]
    public void Loops_that_are_ended_leave_the_element_at_rest_and_end_with_it()
    {
        using var run = new TestRun();
        var (button, reward) = (AddPiece(), AddPiece());
        var blink = AddPiece(button);
        var idle = button.Object.Add(new ScaleAndBlinkLoopImageAnimation(blink));
        var waiting = reward.Object.Add(new ExpRewardAvailableAnimationUI(reward));
        var pulse = idle.GetLoopAnimation();
        var wobble = waiting.DOItemAvailableAnimation();
        run.Host.StepSeconds(0.9);
        Assert.True(button.Object.LocalScale.X > 1 && reward.Object.LocalScale.X > 1);
        pulse.Kill();
        wobble.Kill(complete: true);
        Assert.Equal((1, 0, 1, Color.White), (button.Object.LocalScale.X, blink.Color.A, reward.Object.LocalScale.X, reward.Color));

        Tween[] loops =
        [
            idle.GetLoopAnimation(), waiting.DOItemAvailableAnimation(),
            button.Object.Add(new RunningShineAnimationUI(blink.Rect)).GetRunningShineAnimation().Looped(),
            button.Object.Add(new ScaleAnimationUI { Loops = -1 }).GetAnimationSequence(),
        ];
        button.Object.Destroy();
        reward.Object.Destroy();
        run.Host.Step(2);
        Assert.DoesNotContain(loops, loop => loop.IsActive);
    }

    [Fact]
    public void Items_of_a_list_appear_in_their_places_and_a_locked_one_stays_faint()
    {
        using var run = new TestRun();
        var column = App.Scenes.Active.AddCanvas("Canvas").AddColumn("List");
        var body = AddPiece(column).AddRect("Body").Stretch();
        var item = body.Object.Parent!.Add(new AnimationItemListAppear(body) { Locked = true });
        new Sequence().Insert(0.5, item.Appear());
        run.Host.StepSeconds(0.4);
        Assert.Equal((0, 50), (item.CanvasGroup.Alpha, body.AnchoredPosition.Y));
        run.Host.StepSeconds(0.3);
        Assert.Equal((0.9f, item.Object.Rect!.WorldCenter), (item.CanvasGroup.Alpha, body.WorldCenter));
    }

    [Fact]
    public void The_strokes_of_a_border_run_its_whole_edge_and_rest_while_it_is_off()
    {
        using var run = new TestRun();
        var piece = AddPiece();
        var lines = Enumerable.Range(0, 4).Select(_ => piece.AddRect("Line")).ToArray();
        var border = piece.Object.Add(new FourLineBorderAnimation(lines[0], lines[1], lines[2], lines[3]));
        run.Host.Step();
        border.Enabled = false;
        var before = (lines[0].AnchoredPosition, lines[1].AnchoredPosition);
        run.Host.StepSeconds(1);
        Assert.Equal(before, (lines[0].AnchoredPosition, lines[1].AnchoredPosition));

        border.Enabled = true;
        run.Host.StepSeconds(4.2 + 1.6);
        Assert.Equal([new(200, 0), new(0, 50), new(-200, 0), new(0, -50)], lines.Select(line => line.AnchoredPosition));
        Assert.All(lines, line => Assert.Equal(0, line.Object.LocalScale.X * line.Object.LocalScale.Y));
    }
}
