namespace Dunetrekka.Game;

/// <summary>Keeps a row from squeezing a text whose length changes.</summary>
public sealed class TimerWidthController(Label text, LayoutElement element) : Component, ILateUpdate
{
    public void LateUpdate() => element.MinWidth = text.PreferredWidth;
}
