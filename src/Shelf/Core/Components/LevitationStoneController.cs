namespace Dunetrekka.Game;

/// <summary>Begins an idle animation anywhere in its course, so that neighbours don't move in step.</summary>
public sealed class LevitationStoneController : Component
{
    public required Animator Animator { get; init; }

    public string AnimationClipName { get; init; } = "LevitationStone";

    protected override void OnEnabled() => Animator.Play(AnimationClipName, App.Random.NextSingle());
}
