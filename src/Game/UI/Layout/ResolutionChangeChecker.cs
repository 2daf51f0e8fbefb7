using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Chooses the size that the interface is laid out for by the shape of the screen, and gives it to every canvas.</summary>
public sealed class ResolutionChangeChecker : MBSingleton<ResolutionChangeChecker>
{
    const float WideFrom = 2.2f;

    static readonly Vector2 DefaultReference = new(1920, 1280), WideReference = new(2532, 1170);

    readonly List<CanvasScaler> scalers = [];

    /// <summary>Raised when the canvases have their new reference.</summary>
    public event Action<Bounds>? SafeAreaChanged;

    public Bounds CurrentSafeArea => App.Screen.SafeArea;

    public Vector2 ReferenceResolution => CurrentSafeArea.Width / CurrentSafeArea.Height < WideFrom ? DefaultReference : WideReference;

    /// <summary>What the canvases have got: the reference, widened by the insets of the screen.</summary>
    public Vector2 CurrentReferenceResolution => ReferenceResolution + CurrentSafeArea.Min + (App.Screen.Size - CurrentSafeArea.Size);

    /// <summary>Gives the scaler its reference, now and for as long as it exists.</summary>
    public void Serve(CanvasScaler scaler)
    {
        scaler.ReferenceResolution = CurrentReferenceResolution;
        scalers.Add(scaler);
        scaler.Destroyed += () => scalers.Remove(scaler);
    }

    protected override void OnEnabled()
    {
        App.Screen.Resized += Follow;
        Follow();
    }

    protected override void OnDisabled() => App.Screen.Resized -= Follow;

    void Follow()
    {
        foreach (var scaler in scalers) scaler.ReferenceResolution = CurrentReferenceResolution;
        SafeAreaChanged?.Invoke(CurrentSafeArea);
    }
}
