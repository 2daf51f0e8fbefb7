namespace Dunetrekka.Game;

/// <summary>One of three chests, each of which can pop up.</summary>
public sealed class BaseChestContainerUI(
    FadeScaleWithMaskAnimationUI small, FadeScaleWithMaskAnimationUI medium, FadeScaleWithMaskAnimationUI large) : Component
{
    /// <summary>The animation of the chest that was shown last.</summary>
    public FadeScaleWithMaskAnimationUI? ChestAnimator { get; private set; }

    public void SetChestRarity(ChestType type)
    {
        var shown = type switch { ChestType.Small => small, ChestType.Medium => medium, ChestType.Big => large, _ => null };
        foreach (var chest in new[] { small, medium, large }) chest.Object.Active = chest == shown;
        ChestAnimator = shown ?? ChestAnimator;
    }
}
