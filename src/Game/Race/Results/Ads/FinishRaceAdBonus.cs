namespace Dunetrekka.Game;

/// <summary>A row of the bonus pop-up: what was achieved, and what an ad adds to it.</summary>
public sealed class FinishRaceAdBonus(Label title, Label value) : Component
{
    public void Setup(RewardInfo missionReward)
    {
        title.Text = TextPresets.GetLocalization(missionReward.Title);
        value.Text = missionReward.ExtraAd.FirstCurrency is { } extra ? "+" + extra.GetFormattedValue(IconAlignPosition.Right) : "";
    }

    internal static FinishRaceAdBonus AddTo(Component rows)
    {
        var row = rows.AddRow("Bonus", 16, new(28, 0, 28, 0)).OnLightPanel().Sized(height: 92);
        return row.Object.Add(new FinishRaceAdBonus(
            row.AddLabel("Title", "", Texts.Label with { Size = 34, Align = At.Left }).Grow(),
            row.AddLabel("Value", "", Texts.Button with { Size = 48, Color = Colors.Reward, Wraps = false })));
    }
}
