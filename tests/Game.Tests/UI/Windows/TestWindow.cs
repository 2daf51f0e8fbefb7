namespace Dunetrekka.Game.Tests.UI;

/// <summary>A window without content that writes down what happens to it.</summary>
sealed class TestWindow : WindowUI
{
    public BaseWindowConfig? Config { get; private set; }

    public int TimesUncovered { get; private set; }

    public override void SetWindowConfig(BaseWindowConfig config) => Config = config;

    public override void OnCloseHigherWindow() => TimesUncovered++;
}
