namespace Dunetrekka.Engine.Tests;

public class AnimatorTests
{
    [Fact]
    public void Triggers_and_values_begin_animations_and_one_shots_hand_over()
    {
        using var run = new TestRun();
        var animator = run.Create().Add<Animator>()
            .Add(new("Still", 0, _ => { }))
            .Add(new("Kick", 0.2f, _ => { }) { Next = "Shake" })
            .Add(new("Shake", 0.1f, _ => { }) { Loops = true })
            .Add(new("Forward", 1, _ => { }))
            .When("Impulse", "Kick")
            .When("StopShake", "Still")
            .When("direction", 1, "Forward")
            .When("direction", 0, "Still");

        run.Host.Step();
        Assert.Equal("Still", animator.State);
        animator.Trigger("Impulse");
        Assert.Equal("Kick", animator.State);
        run.Host.StepSeconds(0.5);
        Assert.Equal("Shake", animator.State);
        animator.Trigger("StopShake");
        Assert.Equal("Still", animator.State);

        animator.Set("direction", 1);
        Assert.Equal("Forward", animator.State);
        animator.Trigger("Impulse");
        animator.Set("direction", 1);
        Assert.Equal("Kick", animator.State);
        animator.Set("direction", 0);
        Assert.Equal("Still", animator.State);
    }

    [Fact]
    public void An_animation_starts_anywhere_loops_and_holds_while_switched_off()
    {
        using var run = new TestRun();
        var pose = -1f;
        var animator = run.Create().Add<Animator>().Add(new("Float", 2, share => pose = share) { Loops = true });
        run.Host.Step();
        animator.Play("Float", from: 0.75f);
        Assert.Equal(0.75f, pose);
        run.Host.StepSeconds(1);
        Assert.Equal(0.25f, pose, 0.001f);

        animator.Enabled = false;
        run.Host.StepSeconds(1);
        Assert.Equal(0.25f, pose, 0.001f);
        animator.Enabled = true;
        run.Host.StepSeconds(0.5);
        Assert.Equal(0.5f, pose, 0.02f);
    }

    [Fact]
    public void Changes_of_an_animated_picture_are_told_once_each()
    {
        using var run = new TestRun();
        var pictures = new Sprite[] { new("a", new(1)), new("b", new(1)), new("c", new(1)) };
        var told = new List<string>();
        var thing = run.Create();
        var renderer = thing.Add<SpriteRenderer>();
        thing.Add<Animator>().Add(Engine.Animation.Pictures("Burn", pictures, 10, renderer, picture => told.Add(picture.Name)));
        run.Host.StepSeconds(0.45);
        Assert.Equal(["a", "b", "c", "a", "b"], told);
    }
}
