using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>What labels and texts in the world can do.</summary>
static class TextExhibits
{
    public static void All()
    {
        InlineIcons.Add();
        AddWorldText();

        var rows = Stand.MakeStage(Color.Clear).AddColumn("Rows", 24, new(40)).Stretch();
        rows.AddLabel("Title", "DUNETREKKA 2  <color=#FF8A1F>TEXT</color>", Texts.Title);

        var panels = rows.AddRow("Panels", 24);
        AddPanel(panels,
            "Bring the <color=#FFE27A>fragile cargo</color> home and win <sprite name=\"coins\"> 1,250 or <sprite=1> 12. " +
            "<size=80%>Only whole crates count.</size>\nBefore: <s>24,850</s>, now 19,900. An <unknown> tag, and 1 < 2.");
        AddPanel(panels, "Доставь хрупкий груз домой.\nBring die Fracht über die Düne.\n欢迎来到沙漠，准备好出发了吗？今天天气很好。さあ、行こう！");

        rows.AddLabel("Amounts", string.Join("   ", [
            .. EnumHelper.Enumerate<CurrencyTypes>().Select(currency => TextFormatter.FormatCurrency(12345 >> (int)currency, currency)),
            .. EnumHelper.Enumerate<RarityType>().Select(rarity => TextFormatter.FormatPartCards(7, rarity)),
        ]), Texts.Count);

        var buttons = rows.AddRow("Buttons", 24);
        foreach (var text in new[] { "Collect", "<s>1,250</s> <color=#FFE27A>990</color>", "Shrinks to fit in", "Shrinks, and wraps at last" })
            buttons.AddButton(text, ButtonColor.Secondary, text).Sized(300, 110);
    }

    static void AddWorldText()
    {
        App.Scenes.Active.Create("Camera").Add<Camera>().Background = Stand.Teal;
        for (var i = 0; i < 5; i++)
        {
            var sign = App.Scenes.Active.Create("Sign").Add<WorldText>();
            sign.Text = $"{i * 160 + 40} m";
            sign.Style = Texts.BigButton;
            sign.Object.Position = new(i * 3 - 6, -4);
            sign.Object.LocalRotation = i * 10 - 20;
        }
    }

    static void AddPanel(Component row, string text) =>
        row.AddRect("Panel").OnPanel().Sized(700, 330)
            .AddLabel("Text", text, Texts.Label with { Size = 32, Align = At.TopLeft }).Stretch(new(32));
}
