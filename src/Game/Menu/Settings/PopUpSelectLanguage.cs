namespace Dunetrekka.Game;

/// <summary>Lists the languages, each under its own name.</summary>
public sealed class PopUpSelectLanguage : WindowUI
{
    const float Width = 760, AroundList = 210, ItemHeight = 112, Gap = 16;

    Popup popup = null!;
    Button emptyArea = null!;
    List<LanguageCollectionItemUI> items = [];

    protected override bool IsTrackable => false;

    protected internal override void Compose()
    {
        var languages = Languages.Offered.ToList();
        popup = this.AddPopup("Popup", "", new(Width, AroundList + languages.Count * (ItemHeight + Gap)), Close);
        emptyArea = popup.AddBackdrop();
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        var list = popup.Body.AddColumn("Languages", Gap, stretches: true).Stretch(new(0, 16, 0, 0));
        items = languages.ConvertAll(language =>
        {
            var button = list.AddButton(language, ButtonColor.Neutral).WithText(Languages.OwnName(language), Texts.Button with { Size = 48 });
            return button.Sized(height: ItemHeight).Object.Add(new LanguageCollectionItemUI(language, button));
        });
        AssetBundlesUtils.UnloadBundle(BundleType.Localization);
    }

    protected override void InitTextFields() => popup.Title = TextPresets.GetLocalization(InGameText.LANGUAGE);

    protected override void InitButtons()
    {
        Listen(emptyArea.Clicks, Close);
        foreach (var item in items) item.UpdateState();
    }
}
