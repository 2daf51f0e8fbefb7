namespace Dunetrekka.Engine.Tests.Hosting;

public class SteadyFrameTests
{
    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        using var run = new TestRun();
        var busy = run.Create().Add<Busy>();
        busy.StartRoutine(busy.Steps());
        var voice = new Voice(new("hum", 48000, new short[4800]), "engine") { Loop = true, Position = new(1, 2) };
        voice.Play();
        Allocations.AssertNone(() => run.Host.Step());
    }

    sealed class Busy : Component, IUpdate, ILateUpdate, IFixedUpdate, IBeforeDraw
    {
        public void Update() => Object.Position += new System.Numerics.Vector2(App.Time.Delta, 0);
        public void LateUpdate() { }
        public void FixedUpdate() { }
        public void BeforeDraw() { }

        public IEnumerator<Wait> Steps()
        {
            while (true)
            {
                yield return Wait.NextFrame;
                yield return Wait.EndOfFrame;
                yield return Wait.PhysicsStep;
            }
        }
    }
}
