namespace Dunetrekka.Game;

/// <summary>Lets a coin ring while Q is held, when that is switched on.</summary>
public sealed class CoinRinger : Component, IUpdate
{
    public void Update()
    {
        if (App.Input.IsDown(Key.Q) && DebugOptions.Current.TestSoundKey)
            AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.CoinCollectStart);
    }
}
