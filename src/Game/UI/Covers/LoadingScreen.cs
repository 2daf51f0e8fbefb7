namespace Dunetrekka.Game;

/// <summary>What players see while the game starts. It hears nothing while it is out of sight.</summary>
public sealed class LoadingScreen : Component
{
    const float SliderMoveSpeed = 0.5f;

    ProgressBar loadingSlider = null!;
    Label loadingText = null!, buildVersionText = null!, userIdText = null!;
    PushButton supportButton = null!;
    Tween? motion;

    public void SetLoadingProgress(float value)
    {
        if (!IsRunning) return;
        motion?.Kill();
        motion = Tween.Value(loadingSlider.Value, value, SliderMoveSpeed, share => loadingSlider.Value = share).BoundTo(this);
    }

    public void SetLoadingText(string text) => SetText(loadingText, text);

    public void SetUserIdText(string text) => SetText(userIdText, text);

    public void SetBuildVersion(string text) => SetText(buildVersionText, text);

    public void EnableHelpButton()
    {
        if (IsRunning) supportButton.Object.Active = true;
    }

    protected override void OnCreated()
    {
        this.AddChild<TitleScene>("Scene").Stretch();
        var stage = this.AddChild<Stage>("Stage");
        loadingSlider = stage.AddProgressBar("Progress", BarColor.Lime).Pin(At.Bottom, new(0, 120)).Sized(1100);
        loadingText = stage.AddLabel("Step", "", Texts.Section).Pin(At.Bottom, new(0, 60));
        var corner = this.AddColumn("About", 0, alignment: At.Left).Pin(At.BottomLeft, new(24, 24));
        buildVersionText = corner.AddLabel("Version", "", Texts.Caption);
        userIdText = corner.AddLabel("Player", "", Texts.Caption);
        supportButton = this.AddRoundButton("Support", "mail").Pin(At.BottomRight, new(-24, 24));
        supportButton.Object.Active = false;
    }

    protected override void OnEnabled()
    {
        loadingSlider.Value = 0;
        SetBuildVersion("Version: " + CoreData.APP_VERSION);
    }

    void SetText(Label label, string text)
    {
        if (IsRunning) label.Text = text;
    }
}
