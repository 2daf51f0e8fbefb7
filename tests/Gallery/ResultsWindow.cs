/*
 * Composes a results screen from kit elements, with its texts and amounts fixed in the code. Build
 * adds confetti, rays and the pilot first, then a framed window with stars, title, goals, rewards
 * and buttons. The helpers each add one repeated piece to the parent they are given. AddReward
 * also returns its row, so that Build can append what belongs to that reward alone.
 */
using System.Numerics;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The end of a race, composed of the kit.</summary>
static class ResultsWindow
{
    public static void Build()
    {
        var canvas = Stand.MakeLandscape();
        ParticleExhibits.AddConfetti(canvas);
        var stage = canvas.AddChild<Stage>("Stage");
        stage.AddChild<Rays>("Rays").Pin(At.Left, new(198, 354), new(2000, 2000)).Colored(Colors.Reward.WithAlpha(0.34f));
        stage.AddPicture("Pilot", App.Assets.Sprite("parts/pilot"), 900).Pin(At.BottomLeft, new(-40, 0));

        var window = stage.AddRect("Window").InFrame().Pin(At.Left, new(668, -20), new(1060, 868)).WithHoneycomb(new(32, 50));
        AddStar(window, new(-270, -12), 240, 12);
        AddStar(window, new(270, -12), 240, -12);
        AddStar(window, new(0, 34), 292, 0);
        window.AddRibbon("Title", "Mission complete!").Pin(At.Top, new(0, -92)).Sized(860);

        // The insets leave 868 - 232 - 182 = 454 of the window's height. Goals take 72, coins 124
        // and the two gaps 32, so the cards, which grow, get the remaining 226.
        var rows = window.AddColumn("Rows", 16, stretches: true).Stretch(new(64, 232, 64, 182));
        var goals = rows.AddRow("Goals", 16, stretches: true).Sized(height: 72);
        AddGoal(goals, "flag", "Finish");
        AddGoal(goals, "cargo", "All cargo safe");
        AddGoal(goals, "timer", "Under 1:00");

        var coins = AddReward(rows, "coin", "Race reward", "+ 450", Colors.Reward).Sized(height: 124);
        coins.AddButton("Double", ButtonColor.Secondary).WithIcon("ad", 70).WithText("Double it").Sized(290);

        var cards = AddReward(rows, "cards", "Part cards", "+ 6", Colors.Text).Grow();
        cards.AddPartCard("Wheel", Rarity.Common, App.Assets.Sprite("parts/wheel_basic"), 163).WithCount("×3");
        cards.AddPartCard("Frame", Rarity.Common, App.Assets.Sprite("parts/frame_1x1"), 163).WithCount("×2");
        cards.AddPartCard("Caterpillar", Rarity.Rare, App.Assets.Sprite("parts/caterpillar"), 163).WithCount("×1");

        // The negative margin lets the buttons hang 42 below the window's lower edge.
        var buttons = window.AddRow("Buttons", 20).Dock(Edge.Bottom, 128, new(64, 0, 64, -42));
        buttons.AddBigButton("Home", ButtonColor.Neutral).WithIcon("home", 90).Sized(220);
        buttons.AddBigButton("Again", ButtonColor.Neutral).WithIcon("restart", 80).Sized(220);
        buttons.AddBigButton("Next", ButtonColor.Primary, "Next mission").WithIcon("chevron", 50).Grow();
    }

    /// <summary>
    /// Places are measured from 434 above the window's centre, which is its top edge because the
    /// window is 868 high; a change of that height has to be repeated here. The side stars at -12
    /// end up 422 above the centre, the middle one at 468.
    /// </summary>
    static void AddStar(Component window, Vector2 place, float size, float turn) =>
        window.AddIcon("star", size).Pin(At.Center, new Vector2(0, 434) + place).Object.LocalRotation = turn;

    static void AddGoal(Component row, string icon, string text)
    {
        var goal = row.AddRow(icon, 12, new(14, 0, 14, 0)).OnLightPanel().ShareRoom();
        goal.AddIcon(icon, 50);
        goal.AddLabel("Text", text, Texts.Label);
        // Left out of the row's layout, the check mark sits on the corner and takes no room from
        // the text.
        goal.AddIcon("check", 48).IgnoringLayout().Pin(At.TopRight, new(0, 6));
    }

    /// <summary>
    /// The text column grows, so whatever the caller adds to the returned row is pushed to its
    /// right end. The name serves both as the row's object name and as its visible label.
    /// </summary>
    static Stack AddReward(Component rows, string icon, string name, string amount, Color color)
    {
        var row = rows.AddRow(name, 15, new(20, 0, 22, 0)).OnLightPanel();
        row.AddIcon(icon, 104);
        var texts = row.AddColumn("Texts", 0, new(12, 0, 0, 0), At.Left).Grow();
        texts.AddLabel("Name", name, Texts.Label.Quiet);
        texts.AddLabel("Amount", amount, Texts.Button with { Size = 54, Color = color });
        return row;
    }
}
