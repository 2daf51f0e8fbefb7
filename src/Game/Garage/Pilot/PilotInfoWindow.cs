namespace Dunetrekka.Game;

/// <summary>The wardrobe. Nothing is saved until the player applies it.</summary>
public sealed class PilotInfoWindow : WindowUI
{
    PilotSkinWindowGroup clothes = null!;
    CustomButton title = null!, apply = null!;

    public override TopPanel.State TopPanelState => new()
    {
        ShowBackButton = true, WindowTitle = InGameText.WINDOW_SUIT_HEADER,
        OnBackButtonClicked = () =>
        {
            clothes.ReturnToDefaultSkin();
            Close();
        },
    };

    protected override bool IsTrackable => false;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        clothes.Open();
    }

    public override void Close()
    {
        clothes.StopListening();
        base.Close();
    }

    protected internal override void Compose()
    {
        this.AddColor("Ground", Colors.Sunk).Stretch();
        this.AddHexagons("Hexagons").Object.Add(new Group { Alpha = 0.4f });
        var stage = this.AddFullStage("Stage");
        clothes = PilotSkinWindowGroup.AddTo(stage, this);
        title = stage.AddButton("Title", ButtonColor.Neutral).WithText("").WithIcon("edit").Pin(At.TopLeft, new(24, -180));
        apply = stage.AddBigButton("Apply").AsMain().WithIcon("check", 72).WithText("").Pin(At.BottomRight, new(-24, 24));
        Object.Add<UiDefaultWindowAnimation>();
    }

    protected override void InitTextFields()
    {
        title.Text = TextPresets.GetLocalization(InGameText.PILOT);
        apply.Text = TextPresets.GetLocalization(InGameText.APPLY);
    }

    protected override void InitButtons()
    {
        Listen(title.Clicks, () => UIManager.Instance.OpenWindow(UiWindows.PilotStats));
        Listen(apply.Clicks, () =>
        {
            clothes.ApplySkin();
            AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.ClothesApply);
            Close();
        });
    }
}
