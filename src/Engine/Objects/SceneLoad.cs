namespace Dunetrekka.Engine;

/// <summary>A scene on its way in or out.</summary>
public sealed class SceneLoad : IProgress<float>
{
    internal const float ReadyToActivate = 0.9f;

    /// <summary>From 0 to 0.9 while the scene is prepared, 1 once it stands.</summary>
    public float Progress { get; private set; }

    public bool IsDone { get; private set; }

    void IProgress<float>.Report(float value) => Progress = Math.Clamp(value, 0, 1) * ReadyToActivate;

    internal void FinishPreparing() => Progress = ReadyToActivate;

    internal void Finish()
    {
        Progress = 1;
        IsDone = true;
    }
}
