namespace Dunetrekka.Game;

/// <summary>Wears another face and the disabled colour while it is locked, and still clicks.</summary>
public sealed class CustomButtonWithMainSpriteSwap : CustomButton
{
    public required Sprite DefaultSprite { get; init; }

    public required Sprite ReplacementSprite { get; init; }

    public bool IsLocked { get; private set; }

    public void SetLocked(bool isLocked)
    {
        IsLocked = isLocked;
        Face = isLocked ? ReplacementSprite : DefaultSprite;
        Show(State.CurrentValue, atOnce: true);
    }

    protected override ControlState TintFor(ControlState state) =>
        IsLocked && state != ControlState.Pressed ? ControlState.Disabled : base.TintFor(state);
}
