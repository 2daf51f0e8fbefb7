namespace Dunetrekka.Game;

/// <summary>The prize of the places that follow it on the board.</summary>
public sealed class TournamentReward(Image main, Image gradient, Image topLine, Stack amounts) : Component
{
    public static TournamentReward AddTo(Component board)
    {
        var main = board.AddImage("Tier", Art.Kit("plate_white"), SpriteFit.Sliced).Sized(height: 56);
        var gradient = main.AddImage("Gradient", MapArt.Of("gleam"), SpriteFit.Sliced).Stretch();
        var topLine = main.AddImage("TopLine", Art.Kit("plate_white")).Dock(Edge.Top, 4, new(14, 2, 14, 0));
        main.AddIcon("gift", 44).Pin(At.Left, new(20, 0));
        var amounts = main.AddRow("Amounts", 24, new(76, 0, 20, 0), At.Right).Stretch()
            .WithItems(row => row.AddLabel("Amount", "", Texts.Section with { Wraps = false }));
        return main.Object.Add(new TournamentReward(main, gradient, topLine, amounts));
    }

    public void Setup(int index, IEnumerable<KeyValuePair<CurrencyTypes, int>> rewards)
    {
        (main.Color, gradient.Color, topLine.Color) =
            ColorPresets.GetLeaderboardRewardBGColor(index) ?? (Colors.Rim, Colors.Neutral, Colors.Neutral);
        CollectionInstantiator.Update(amounts, rewards, (Label amount, KeyValuePair<CurrencyTypes, int> reward) =>
            amount.Text = TextFormatter.FormatCurrency(reward.Value, reward.Key, IconAlignPosition.Right));
    }
}
