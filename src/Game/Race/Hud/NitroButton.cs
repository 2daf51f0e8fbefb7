namespace Dunetrekka.Game;

/// <summary>Fires all bottles of nitro together, and shows how long they last.</summary>
public sealed class NitroButton(BoostRing ring) : Component, IUpdate
{
    const Key Shortcut = Key.N;

    RoverPartNitroSpecialPhysics[] fired = [];

    public void Update()
    {
        if (RoverBlackBox.Instance is not { } rover) return;
        ring.Charge = fired.Length == 0 ? 1 : fired.Min(bottle => bottle.Timer.CurrentValue) / PhysicPresets.NITRO_DURATION;
        ring.Object.Active = fired.Length == 0 ? rover.AvailablesNitro.Any() : ring.Charge > 0;
        if (App.Input.WentDown(Shortcut)) Fire();
    }

    protected override void OnCreated()
    {
        ring.AddKeycap("Key", Shortcut.ToString()).Pin(At.Top, new(0, 44));
        ring.Button.OnClick(Fire);
    }

    protected override void OnDisabled() => fired = [];

    void Fire()
    {
        if (fired.Length > 0 || GameModeManager.Instance.State != GameModeState.GAME_RUNING) return;
        fired = [.. RoverBlackBox.Instance!.AvailablesNitro];
        foreach (var bottle in fired) bottle.ActivateNitro();
    }
}
