namespace Dunetrekka.Game;

/// <summary>The gate at the end of a track. The first part of the rover that enters it ends the race.</summary>
public sealed class FinishObst : BaseObst
{
    /// <summary>High enough for whoever flies over the gate.</summary>
    const float Height = 60;

    ParticleSystem confetti = null!;

    protected override void OnCreated()
    {
        var trigger = Object.Add(new BoxCollider { Size = new(1, Height), Offset = new(0.5f, Height / 2 - 5), IsTrigger = true });
        trigger.TriggerEntered += OnTriggerEntered;
        confetti = new SceneObject("Confetti", Object) { LocalPosition = new(0, 3) }.Add(new ParticleSystem(ParticleEffects.Confetti()));
    }

    void OnTriggerEntered(Collider other)
    {
        if (!IsActive || !other.Object.IsPhysicPart()) return;
        IsActive = false;
        confetti.Play();
        GameModeManager.Instance.SetGameState(GameModeState.FINISH);
    }
}
