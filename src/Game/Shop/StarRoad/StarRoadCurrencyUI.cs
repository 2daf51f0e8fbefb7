namespace Dunetrekka.Game;

/// <summary>Money on the star road.</summary>
public sealed class StarRoadCurrencyUI : BaseStarRoadRewardUI
{
    readonly Image beam, rewardIcon;
    readonly BaseCurrencyContainerUI amount;

    public StarRoadCurrencyUI(StarRoadCellFace face) : base(face)
    {
        beam = face.AddGlow();
        rewardIcon = face.AddReward();
        amount = rewardIcon.Object.Add(new BaseCurrencyContainerUI(rewardIcon, face.AddWords("Amount", 68)) { ShowCurrencyIconInText = true });
    }

    protected override void InternalUpdateValues(int starCount, KeyValuePair<int, CompositeResource> reward, RewardSource source)
    {
        var money = reward.Value.FirstCurrency!;
        amount.SetCurrencyData(money, isSmallPack: true);
        beam.Color = ColorPresets.GetShadowColorByCurrency(money.CurrencyType);
        rewardIcon.Sprite = source.GetSprite(money.CurrencyType);
    }

    protected override void InternalSetElementState(bool isGiven) => beam.Object.Active = IsReady;
}
