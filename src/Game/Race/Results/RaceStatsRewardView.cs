using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A row of the results: what was collected, or what the mission gives once.</summary>
public sealed class RaceStatsRewardView : Component, IFlyingRewardView
{
    public const float IMAGE_SCALE_DURATION = 0.1f, IMAGE_SCALE = 1.2f, IMAGE_PUNCH_DURATION = 0.1f, SCALE_DURATION = 0.2f;

    const float Height = 104, RestSeconds = 0.2f, EmptyAlpha = 0.5f;

    static readonly TextStyle AmountStyle = Texts.Button with { Size = 48, Color = Colors.Reward, Wraps = false };

    Image currencyIcon = null!, checkMark = null!;
    UIMaterialPropertyHandler currencyIconFiller = null!;
    Rect checkMarkContainer = null!;
    Label label = null!, amount = null!;
    Stack cards = null!;
    bool needFlyingAnimation;

    /// <summary>Its price is the amount, and its lower price the most that there was to get, or 0.</summary>
    public CurrencyItem Reward { get; private set; } = CurrencyItem.ZeroCoins;

    public Vector2 IconItemPosition => currencyIcon.Rect.WorldCenter;

    public Vector2 IconItemSize => currencyIcon.Rect.Size;

    public void UpdateView(RaceStatsWindowConfig.CollectedReward collected)
    {
        var count = collected.Currency.Price;
        var limit = collected.Max;
        UpdateView(new(limit, count, collected.Currency.CurrencyType), collected.Label, limit > 0 ? $"{count}/{limit}" : $"{count}");
    }

    public void UpdateView(RewardInfo rewardInfo, bool achieved)
    {
        var money = rewardInfo.Guaranteed.FirstCurrency!;
        var count = achieved ? money.Price : 0;
        UpdateView(new(money.Price, count, money.CurrencyType), rewardInfo.Title, $"{count}/{money.Price}");
        ShowCards(rewardInfo.Guaranteed.RoverPartCards);
        needFlyingAnimation = true;
    }

    public void UpdateView(CurrencyItem currency, InGameText label, string rewardText)
    {
        Reward = currency;
        needFlyingAnimation = false;
        var hasLimit = currency.LowerPrice > 0;
        checkMarkContainer.Object.Active = hasLimit;
        checkMark.Object.Active = currency.Price == currency.LowerPrice;
        this.label.Text = TextPresets.GetLocalization(label);
        amount.Text = rewardText;
        amount.Style = AmountStyle with { Align = hasLimit ? At.Center : At.Right };
        currencyIcon.Sprite = SpriteHelperUI.Instance.GetCurrencyImage(currency.CurrencyType);
        var alpha = currency.Price != 0 ? 1 : EmptyAlpha;
        this.label.Color = amount.Color = currencyIcon.Color = Color.White.WithAlpha(alpha);
        cards.Get<Group>()!.Alpha = alpha;
        ShowCards([]);
    }

    public void SetFill(float value) => currencyIconFiller.SetFloat(value);

    public void WriteAnimation(Sequence s)
    {
        checkMark.Object.LocalScale = Vector2.Zero;
        currencyIcon.Object.LocalScale = Vector2.One;
        SetFill(0);
        s.Append(this.PopIn(SCALE_DURATION).Eased(Ease.OutQuad));
        if (Reward.Price > 0)
        {
            s.Append(() => checkMark.Object.LocalScale = Vector2.One);
            if (needFlyingAnimation)
                s.Append(currencyIconFiller.DOValue(1, IMAGE_SCALE_DURATION).Eased(Ease.OutQuad))
                    .Join(currencyIcon.Object.TweenScale(IMAGE_SCALE, IMAGE_SCALE_DURATION).Eased(Ease.OutQuad))
                    .Append(() => UIManager.Instance.StartRoutine(Fly()))
                    .Append(currencyIconFiller.DOValue(0, IMAGE_PUNCH_DURATION).Eased(Ease.OutBack))
                    .Join(currencyIcon.Object.TweenScale(1, IMAGE_PUNCH_DURATION).Eased(Ease.OutBack));
        }
        s.AppendInterval(RestSeconds);
    }

    internal static RaceStatsRewardView AddTo(Component rows)
    {
        var row = rows.AddRow("Reward", 16, new(20, 0, 24, 0)).OnLightPanel().Sized(height: Height).Object.Add<RaceStatsRewardView>();
        row.currencyIcon = row.AddIcon("coin", 76);
        row.currencyIconFiller = row.currencyIcon.Object.Add(new UIMaterialPropertyHandler(EffectValue.Flash));
        row.label = row.AddLabel("Label", "", Texts.Label with { Size = 34, Align = At.Left }).Grow();
        row.cards = row.AddRow("Cards", 16).WithItems(AddCard);
        row.cards.Object.Add<Group>();
        row.amount = row.AddLabel("Amount", "", AmountStyle).Sized(190);
        row.checkMarkContainer = row.AddRect("Box").InWell().Sized(72, 72);
        row.checkMark = row.checkMarkContainer.AddIcon("check", 64).Pin(At.Center);
        return row;
    }

    static Sign AddCard(Component cards)
    {
        var picture = cards.AddPicture("Card", Art.Icon("cards"), 84);
        return picture.Object.Add(new Sign(picture.AddLabel("Count", "", Texts.Section).Pin(At.BottomRight, new(14, -6), new(64, 40))));
    }

    void ShowCards(OrderedDictionary<string, int> parts) =>
        CollectionInstantiator.Update(cards, parts, (Sign card, KeyValuePair<string, int> part) =>
        {
            card.Get<Image>()!.Sprite = App.Assets.Sprite(PartBlueprints.All[part.Key].SpriteOf(PictureBlueprint.Whole));
            card.Text = $"x{part.Value}";
        });

    /// <summary>The wallet has the reward already; this moves only the counter.</summary>
    IEnumerator<Wait> Fly()
    {
        var reward = Reward;
        var increments = UIFxConfigStorage.GetIncrements(Reward, 1);
        yield return Wait.EndOfFrame;
        var ui = UIManager.Instance;
        UIFxManager.Instance.GetSequence(ui.UIFxConfigStorage.GetRaceStatsRewardConfig(
            this, reward, ui.TopPanel.GetCurrencySlotPosition(reward.CurrencyType), increments)).Play();
    }
}
