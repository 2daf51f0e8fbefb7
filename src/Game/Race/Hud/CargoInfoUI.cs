namespace Dunetrekka.Game;

/// <summary>How the cargo is doing.</summary>
public sealed class CargoInfoUI(Label count, CustomSliderUI health) : Component, IUpdate
{
    RoverPhysicsElement[] packages = [];

    public void Show(IEnumerable<RoverPhysicsElement> cargo)
    {
        packages = [.. cargo];
        Object.Active = packages.Length > 0;
        if (Object.Active) Update();
    }

    public void Update()
    {
        var (aboard, left, full) = (0, 0, 0);
        foreach (var package in packages)
        {
            full += package.MaxHealth;
            if (package.ElementState != ElementStates.Enabled) continue;
            (aboard, left) = (aboard + 1, left + package.Health.CurrentValue);
        }
        count.Text = $"{aboard}/{packages.Length}";
        health.Value = (float)left / full;
    }

    protected override void OnDisabled() => packages = [];
}
