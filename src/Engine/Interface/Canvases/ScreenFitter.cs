namespace Dunetrekka.Engine;

/// <summary>Fits its object to the screen, whatever size that takes.</summary>
public abstract class ScreenFitter : Component
{
    protected override void OnCreated() => Fit();

    protected override void OnEnabled()
    {
        App.Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisabled() => App.Screen.Resized -= Fit;

    private protected abstract void Fit();
}
