namespace Dunetrekka.Game.Tests.UI;

public class RaysTests
{
    [Fact]
    public void Rays_turn_and_breathe_and_begin_anew_when_they_come_back()
    {
        using var run = new TestRun();
        var rays = App.Scenes.Active.AddCanvas("Canvas").AddRays("Rays", Color.White);
        run.Host.StepSeconds(2);
        Assert.Equal((-24, 1.05), (Math.Round(rays.Turn), Math.Round(rays.Scale, 2)));
        run.Host.StepSeconds(1);
        Assert.Equal(1, rays.Scale, 0.005f);
        rays.Enabled = false;
        rays.Enabled = true;
        Assert.Equal((0, 0.95f), (rays.Turn, rays.Scale));
    }
}
