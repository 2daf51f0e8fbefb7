namespace Dunetrekka.Game;

/// <summary>What players see while the game starts. It hears nothing while it is out of sight.</summary>
public sealed class LoadingScreen : Component, IUpdate
{
    const float SliderMoveSpeed = 0.5f;

    static readonly TextStyle Small = Texts.Caption with { Color = Colors.Text, Outline = TextStyle.DarkOutline, Wraps = false };

    TitleScene scene = null!;
    CustomSliderUI loadingSlider = null!;
    Label loadingText = null!, buildVersionText = null!, userIdText = null!;
    CustomButton supportButton = null!;
    Tween? motion;

    /// <summary>The player asks the support.</summary>
    public event Action? HelpWanted;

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

    public void Update() => scene.Progress = loadingSlider.Value;

    protected override void OnCreated()
    {
        scene = this.AddChild<TitleScene>("Desert").Stretch();
        var stage = this.AddChild<Stage>("Stage");
        loadingSlider = stage.AddProgressBar("Progress", BarColor.Lime).Pin(At.Bottom, new(0, 150)).Sized(TitleScene.TrackLength);
        loadingText = stage.AddLabel("Step", "", Texts.Section).Pin(At.Bottom, new(0, 64)).Sized(TitleScene.TrackLength);
        var corner = this.AddColumn("About", 0, alignment: At.Left).Pin(At.BottomLeft, new(24, 24));
        buildVersionText = corner.AddLabel("Version", "", Small);
        userIdText = corner.AddLabel("Player", "", Small);
        supportButton = this.AddRoundButton("Support", "mail").Pin(At.BottomRight, new(-24, 24))
            .OnClick(() => HelpWanted?.Invoke());
        supportButton.Object.Active = false;
    }

    protected override void OnEnabled()
    {
        motion?.Kill();
        loadingSlider.Value = 0;
        SetLoadingText("");
        SetBuildVersion("Version: " + CoreData.APP_VERSION);
    }

    void SetText(Label label, string text)
    {
        if (IsRunning) label.Text = text;
    }
}
