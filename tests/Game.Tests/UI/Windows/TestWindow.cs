namespace Dunetrekka.Game.Tests.UI;

/// <summary>A window without content that writes down what happens to it.</summary>
sealed class TestWindow : WindowUI
{
    public List<string> Events { get; } = [];

    public bool IsAnimated { get; init; }

    public override void SetWindowConfig(BaseWindowConfig config) => Events.Add(((TestConfig)config).Text);

    public override void OnCloseHigherWindow() => Events.Add("uncovered");

    protected override void Compose()
    {
        if (IsAnimated) Object.Add<UiDefaultWindowAnimation>();
        OnCloseStarted += () => Events.Add("closing");
        OnCloseFinished += () => Events.Add("closed");
    }

    protected override void InitButtons() => Events.Add("open");
}
