using System.Numerics;
using Dunetrekka.Game;
using static Dunetrekka.Game.UITip;

namespace Dunetrekka.Gallery;

/// <summary>What explains and what asks.</summary>
static class TipExhibits
{
    /// <summary>Tips on all twelve sides, every second one with a header; a click on an icon closes its tip or opens it again.</summary>
    public static void Tips()
    {
        var grid = Stand.MakeLandscape().AddChild<Stage>("Stage").AddGrid("Sides", new(470, 400), 0, 4).Pin(At.Center);
        App.Scenes.Active.Create("UIManager").Add<UIManager>();
        foreach (var side in Enum.GetValues<TipAnchor>().Where(side => side != TipAnchor.None))
        {
            var place = ((int)side / 3) switch { 0 => At.Top, 1 => At.Right, 2 => At.Bottom, _ => At.Left };
            var icon = grid.AddRect(side.ToString()).AddRoundButton("Info", "info", ButtonColor.Secondary, 64)
                .Pin(Vector2.Lerp(place, At.Center, 0.1f));
            var tip = icon.Object.Add(new UITipAnchorComponent { Options = new() { TipAnchor = side, BodyWidth = 200 } });
            icon.After(0.3, icon.OnClick(() => tip.RotateStates($"The arrow stands {side}.", (int)side % 2 == 0 ? "Header" : null)).Clicked!);
        }
    }

    public static void Alert()
    {
        var column = Stand.MakeLandscape().AddColumn("Alerts", 24, stretches: true).Pin(At.Center);
        App.Scenes.Active.Create("UIManager").Add<UIManager>();
        var answer = column.AddLabel("Answer", "No answer yet", Texts.Section);
        column.AddButton("Positive", ButtonColor.Secondary, "Ask").OnClick(() => Ask(false));
        column.AddButton("Negative", ButtonColor.Secondary, "Ask, and suggest a no").OnClick(() => Ask(true));
        Ask(false);

        void Ask(bool highlightsNegative) => new NativeAlertDesktop().ShowAlert(
            "Do you enjoy your rides over the dunes? The mechanics would love to hear it.", "Yes, a lot", "Not really",
            index => answer.Text = $"Button {index}", highlightsNegative);
    }
}
