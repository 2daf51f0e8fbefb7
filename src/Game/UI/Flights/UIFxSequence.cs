namespace Dunetrekka.Game;

/// <summary>A flight that is ready to be played once.</summary>
public sealed class UIFxSequence(UIFxManager manager, UIFxSequenceConfig config)
{
    public void Play()
    {
        var effect = manager.Pool.GetPoolObject<UIFxComponent>();
        effect.Set(config with { CompleteCallback = Complete });
        effect.Object.Active = true;
        effect.Play();

        void Complete()
        {
            manager.Pool.ReleasePoolObject(ref effect);
            config.CompleteCallback?.Invoke();
        }
    }
}
