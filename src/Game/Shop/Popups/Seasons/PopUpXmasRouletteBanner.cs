using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Announces the festive wheel, and notes that it has done so.</summary>
public sealed class PopUpXmasRouletteBanner : BasePopUpApply
{
    Label infoHeader = null!, infoDescription = null!;

    protected override Vector2 Size => new(1280, 800);

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        App.Preferences.Set(PrefsPresets.IsShownXmasRouletteBanner2022, "");
    }

    protected internal override void Compose()
    {
        base.Compose();
        Content.AddShowcase("wheel_banner", 460, LightColor.Teal);
        var info = Content.AddColumn("Info", 24, alignment: At.Center, stretches: true).ShareRoom();
        infoHeader = info.AddLabel("Header", "", Texts.PopupTitle with { Size = 48, Color = Colors.Reward, Shrinks = false });
        infoDescription = info.AddLabel("Description", "", Texts.Label with { Size = 36, Shrinks = false });
    }

    protected override void InitTextFields()
    {
        Header = TextPresets.GetLocalization(InGameText.XMAS_BANNER_HEADER);
        infoHeader.Text = TextPresets.GetLocalization(InGameText.XMAS_BANNER_DESCRIPTION_BIG);
        infoDescription.Text = TextPresets.GetLocalization(InGameText.XMAS_BANNER_DESCRIPTION_LOW_V2);
        ShowOnButton(TextPresets.GetLocalization(InGameText.XMAS_ROULETTE));
    }

    protected override void OnApplyClick()
    {
        Close();
        UIManager.Instance.OpenWindow(UiWindows.Roulette);
    }
}
