namespace Dunetrekka.Game;

/// <summary>Asks for the boost's step whenever its button comes into sight.</summary>
public sealed class TutorialBoosterButton : Component
{
    protected override void OnEnabled() => TutorialManager.Instance.Step(TutorialStep.BoostButton);
}
