using R3;

namespace Dunetrekka.Game;

/// <summary>A bar for each package of the rover that is racing, the last one first, and the countdown of its bomb.</summary>
public sealed class CargoInfoUI(Stack bars, SceneObject bombTimer) : Component
{
    readonly List<SceneObject> healths = [];
    IDisposable? countdown;

    protected override void OnEnabled()
    {
        if (RoverBlackBox.Instance is not { } rover) return;
        bombTimer.Active = rover.CargoBombs.Count > 0;
        if (bombTimer.Active) countdown = rover.CargoBombs[0].Timer.Subscribe(ShowTime);
        foreach (var package in rover.Packages)
        {
            var bar = bars.AddPackageBar("Package");
            bar.RoverPhysicsElement = package;
            bar.Object.SiblingIndex = 0;
            healths.Add(bar.Object);
        }
    }

    protected override void OnDisabled()
    {
        countdown?.Dispose();
        countdown = null;
        foreach (var bar in healths)
        {
            // The screen may come back, and measure the panel, within this frame.
            bar.Active = false;
            bar.Destroy();
        }
        healths.Clear();
    }

    void ShowTime(TimeSpan left) => bombTimer.GetBelow<Label>(includeInactive: true)!.Text =
        TextPresets.GetLocalization(InGameText.FORMAT_SECONDS, left.TotalSeconds.ToString("f0"));
}
