namespace Dunetrekka.Engine;

/// <summary>Keeps its rectangle, a child of the root canvas, clear of notches and rounded corners.</summary>
public sealed class SafeAreaContainerUI : ScreenFitter
{
    private protected override void Fit()
    {
        var (screen, safe) = (App.Screen.Size, App.Screen.SafeArea);
        Object.Rect!.Set(safe.Min / screen, safe.Max / screen, At.Center, default, default);
    }
}
