namespace Dunetrekka.Game;

/// <summary>Wraps one outside service. <see cref="SDKManager"/> starts it and finds it.</summary>
public abstract class BaseSDK : Component
{
    public event Action? OnSDKInit;

    /// <summary>Whether it has reported that its service runs.</summary>
    public bool IsInited { get; private set; }

    /// <param name="allowIDFA">Whether the player lets advertisers track.</param>
    public virtual void Init(bool allowIDFA) { }

    protected virtual void InitSDKComplete()
    {
        IsInited = true;
        OnSDKInit?.Invoke();
    }
}
