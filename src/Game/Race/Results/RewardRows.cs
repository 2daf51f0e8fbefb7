namespace Dunetrekka.Game;

/// <summary>The rows of the results that tell what the player got.</summary>
static class RewardRows
{
    public const float Height = 108;

    public static Stack AddRewardRow(this Component rows, CollectedReward reward) => AddRow(
        rows, reward.Label, reward.Currency, reward.Max > 0 ? $"{reward.Currency.Price}/{reward.Max}" : reward.Currency.Price.ToString(),
        isEarned: reward.Currency.Price > 0, isDone: reward.Max > 0 && reward.Currency.Price >= reward.Max);

    /// <param name="isEarned">Whether this race has brought it.</param>
    public static Stack AddRewardRow(this Component rows, RewardInfo reward, bool isEarned)
    {
        var money = reward.Guaranteed.FirstCurrency!;
        var row = AddRow(rows, reward.Title, money, $"+{money.Price}", isEarned, isDone: isEarned);
        foreach (var (part, count) in reward.Guaranteed.RoverPartCards)
        {
            row.AddPicture(part, App.Assets.Sprite(PartBlueprints.All[part].SpriteOf(PictureBlueprint.Whole)), 72).Object.SiblingIndex = 2;
            row.AddLabel("Count", $"×{count}", Texts.Count).Object.SiblingIndex = 3;
        }
        return row;
    }

    static Stack AddRow(Component rows, InGameText label, CurrencyItem money, string amount, bool isEarned, bool isDone)
    {
        var row = rows.AddRow(label.ToString(), 16, new(20, 0, 24, 0)).OnLightPanel().Sized(height: Height);
        row.AddPicture("Icon", SpriteHelperUI.Instance.GetCurrencyImage(money.CurrencyType), 72);
        row.AddLabel("Label", TextPresets.GetLocalization(label), Texts.Label with { Size = 34, Align = At.Left }).Grow();
        row.AddLabel("Amount", amount, Texts.Button with { Size = 46, Color = Colors.Reward, Wraps = false });
        row.AddIcon("check", 56).Color = Color.White.WithAlpha(isDone ? 1 : 0);
        row.Object.Add<Group>().Alpha = isEarned ? 1 : 0.5f;
        return row;
    }
}
