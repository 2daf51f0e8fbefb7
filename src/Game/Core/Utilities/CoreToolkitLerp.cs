namespace Dunetrekka.Game;

/// <summary>A value that goes evenly from one number to another in game time; it sets off when it is made.</summary>
public sealed class CoreToolkitLerp
{
    readonly double startTime = App.Time.Now;

    public CoreToolkitLerp(float from, float to, float time)
    {
        (From, To) = (from, to);
        Time = time;
        CoreToolkitLerpManager.Instance.Add(this);
    }

    public delegate void OnLerpUpdateDelegate(CoreToolkitLerp lerp);

    public event OnLerpUpdateDelegate? OnLerpUpdate;

    public event OnLerpUpdateDelegate? OnLerpEnd;

    public float From { get; }

    public float To { get; }

    /// <summary>Seconds from start to end.</summary>
    public float Time { get; }

    /// <summary>The share of the way that is done.</summary>
    public float Progress { get; private set; }

    public float Value { get; private set; }

    internal bool IsOver { get; private set; }

    /// <summary>Ends it where it stands, without telling <see cref="OnLerpEnd"/>.</summary>
    public void Stop()
    {
        OnLerpEnd = null;
        IsOver = true;
    }

    internal void Advance()
    {
        if (IsOver) return;
        Progress = Time > 0 ? (float)Math.Clamp((App.Time.Now - startTime) / Time, 0, 1) : 1;
        Value = float.Lerp(From, To, Progress);
        try
        {
            OnLerpUpdate?.Invoke(this);
            if (Progress < 1) return;
            IsOver = true;
            OnLerpEnd?.Invoke(this);
        }
        catch (Exception error)
        {
            IsOver = true;
            App.Log.Error($"CoreToolkitLerp: {error}");
        }
    }
}
