namespace Dunetrekka.Engine;

/// <summary>One frame, from the first key press to the last clean-up.</summary>
static class Frame
{
    public static void Run(float realSeconds, bool isShown = true)
    {
        App.Time.Advance(realSeconds, App.Platform.UtcNow);

        App.Work.Join();
        App.Time.Real.FireDue();
        App.Time.Game.FireDue();
        App.Interface.HandleInput();
        App.Lifecycle.Start();

        while (App.Time.TakeStep())
        {
            App.Lifecycle.FixedUpdate();
            App.Tweens.AdvanceInPhysicsStep();
            App.Physics.Step(App.Time.FixedStep);
            App.Routines.Resume(Wait.Kind.PhysicsStep);
        }

        App.Lifecycle.Update();
        App.Streams.Run();
        App.Routines.Resume(Wait.Kind.NextFrame);
        App.Tweens.Advance();
        App.Lifecycle.LateUpdate();

        App.Lifecycle.DestroyDoomed();
        App.Interface.LayOutNow();
        App.Physics.ShowBetweenSteps(App.Time.StepFraction);
        App.Lifecycle.BeforeDraw();
        if (isShown) App.Drawing.Draw();
        App.Physics.ShowLastStep();
        App.Audio.Advance();

        App.Routines.Resume(Wait.Kind.EndOfFrame);
        App.Lifecycle.DestroyDoomed();
        App.Input.EndFrame();
    }

    /// <summary>After the last frame, waits for the work that holds the end up, but not for ever. Nothing else moves.</summary>
    public static void FinishWork()
    {
        for (var waited = 0f; App.Work.HoldsEnd && waited < EndLimits.Answers; waited += App.Time.RealDelta)
        {
            App.Time.Advance(App.Platform.WaitForFrame(), App.Platform.UtcNow);
            App.Work.Join();
            App.Time.Real.FireDue();
        }
    }
}
