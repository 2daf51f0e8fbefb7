using System.Numerics;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game;

/// <summary>Something that shakes and then falls. Its sounds end with the race.</summary>
public abstract class FallingBaseObst : BaseObst
{
    const float ShakeStrength = 0.05f;

    readonly List<Tween> tweens = [];

    public virtual void StopAudio() { }

    public virtual void OnGameStateChanged(GameModeState state, BaseGameModeStateContext? context)
    {
        if (LeavesRace(state)) StopAudio();
    }

    public override void SetDefaultState()
    {
        StopAudio();
        StopRoutines();
        foreach (var tween in tweens) tween.Kill(complete: true);
        tweens.Clear();
        base.SetDefaultState();
    }

    protected static bool LeavesRace(GameModeState state) => state is TO_MAIN_MENU_WITH_LEVEL_CHANGE_FROM_FINISH or TO_MAIN_MENU_FROM_FAIL;

    protected static void PlayAt(Vector2 place, AudioClipsEnum clipId) =>
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx3D, clipId, new() { GlobalPosition = place });

    protected override void OnEnabled() => GameModeManager.Instance.OnGameStateChangeAction += OnGameStateChanged;

    protected override void OnDisabled()
    {
        StopAudio();
        GameModeManager.Instance?.OnGameStateChangeAction -= OnGameStateChanged;
    }

    protected void Shake(SceneObject thing, float seconds) => EndOnReset(thing.ShakePosition(seconds, new(ShakeStrength), fadeOut: false));

    protected void EndOnReset(Tween tween)
    {
        tweens.RemoveAll(static earlier => !earlier.IsActive);
        tweens.Add(tween);
    }
}
