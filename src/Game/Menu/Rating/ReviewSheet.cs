using R3;

namespace Dunetrekka.Game;

/// <summary>Five stars to choose from, and thanks for any number of them.</summary>
public sealed class ReviewSheet(Action<int> keep) : ServiceScreen
{
    const int MostStars = 5;
    const float StarSize = 132;

    readonly List<CustomButton> stars = [];
    Label message = null!;
    CustomButton done = null!;

    protected internal override void Compose()
    {
        var popup = this.AddPopup("Popup", Text(ServiceText.REVIEW_TITLE), new(1080, 660), Close);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        var rows = popup.Body.AddColumn("Rows", 24, stretches: true).Stretch();
        message = rows.AddLabel("Message", Text(ServiceText.REVIEW_PROMPT), Texts.Label with { Size = 40 }).Sized(height: 100);
        var row = rows.AddRow("Stars", 24, alignment: At.Center).InWell().Sized(height: 180);
        for (var number = 1; number <= MostStars; number++)
            stars.Add(row.AddPushButton<AnimatedButtonWithGrayscale>($"Star{number}", Art.Icon("star_empty"), ring: null)
                .Sized(StarSize, StarSize));
        rows.AddLabel("Notice", Text(ServiceText.REVIEW_NOTICE), Texts.Label.Quiet);
        done = rows.AddRow("Buttons", alignment: At.Center).AddButton("Done", text: TextPresets.GetLocalization(InGameText.OK))
            .AsMain().Sized(240);
        done.Interactable = false;
    }

    protected override void InitButtons()
    {
        foreach (var (index, star) in stars.Index()) Listen(star.Clicks, () => Rate(index + 1));
        Listen(done.Clicks, Close);
    }

    void Rate(int count)
    {
        keep(count);
        foreach (var (index, star) in stars.Index()) star.Face = Art.Icon(index < count ? "star" : "star_empty");
        message.Text = Text(ServiceText.REVIEW_THANKS);
        done.Interactable = true;
    }
}
