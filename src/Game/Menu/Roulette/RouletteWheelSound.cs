namespace Dunetrekka.Game;

/// <summary>Ticks whenever its object has turned so many degrees clockwise.</summary>
public sealed class RouletteWheelSound(float period, AudioClipsEnum clipId) : Component, IUpdate
{
    float prevRotation;

    public void Update()
    {
        if (Angle.Between(Object.LocalRotation, prevRotation) < period) return;
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, clipId);
        prevRotation = Object.LocalRotation;
    }

    protected override void OnEnabled() => prevRotation = 0;
}
