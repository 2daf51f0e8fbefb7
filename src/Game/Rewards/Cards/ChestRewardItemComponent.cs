using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The card on which windows hand rewards out one at a time. Its sequences are for the caller to play.</summary>
public sealed class ChestRewardItemComponent(RewardFace face, BasePartContainerWithSliderUI part, RewardCurrencyContainerUI currency)
    : BaseRewardItemComponent(face)
{
    const float RevealJumpHeight = 470, NewRevealSeconds = 0.25f, NewPunchSeconds = 0.15f;
    const float NewTextSeconds = 0.25f, NewTextInterval = 0.2f, NewTextStartScale = 3;
    const float SliderStartOffset = -20, NameStartOffset = 20, MoveSeconds = 0.1f, QuantitySeconds = 0.3f;
    const float TransitionSeconds = 0.4f, TransitionDelay = 0.6f;

    static readonly Curve
        RevealAlpha = Curve.Linear((0, 1), (0.5f, 1), (0.75f, 0)),
        RevealScale = Curve.Smooth((0, 0.2f), (0.85f, 1.05f), (1, 1)),
        NewRevealScale = Curve.Smooth((0, 0.2f), (1, 0.9f)),
        RevealRotation = Curve.Linear((0, 1), (1, 0)),
        RevealJump = Curve.Smooth((0, 0), (0.9f, 1.04f), (1, 1)),
        NewOverlayAlpha = Curve.Linear((0, 1), (0.7f, 1), (1, 0)),
        NewPunchScale = Curve.Smooth((0, 0.9f), (0.6f, 1.2f), (1, 1)),
        QuantityScale = Curve.Smooth((0, 0), (0.6f, 1.25f), (1, 1));

    static readonly Gradient NewTextGradient = new((0, Color.Clear), (0.4f, Color.White), (1, Colors.Reward));
    static readonly Ease TextFieldEasing = Ease.Linear;

    /// <summary>What the player has after all that was shown so far; the coins for spare cards count on from it.</summary>
    int coins;

    /// <summary>The back of the card, which hides its content.</summary>
    public required Group Overlay { get; init; }

    public required BackgroundShineAnimationUI Glow { get; init; }
    public required IReadOnlyList<ParticleSystem> FlashParticles { get; init; }
    public required ParticleSystem ShineParticles { get; init; }
    public required Label NewText { get; init; }

    /// <summary>The texts and bars around the card, which a reveal that was cut off may have left anywhere.</summary>
    public required IReadOnlyList<Rect> Surroundings { get; init; }

    CardSliderAnimationUI Slider => part.SliderContainer;

    public static Tween TweenGradient(Graphic graphic, Gradient gradient, float duration) =>
        Tween.Value(0f, 1, duration, place => graphic.Color = gradient.At(place)).BoundTo(graphic);

    public override void SetReward(CurrencyUIAdapter money)
    {
        base.SetReward(money);
        if (money.CurrencyData.CurrencyType == CurrencyTypes.COINS) coins = money.ValueBeforeAdding + money.CurrencyData.Price;
    }

    /// <summary>Takes a reward on, out of sight.</summary>
    public void SetRewardItem(object rewardItem)
    {
        NewText.Object.Active = Glow.Object.Active = Slider.Object.Active = currency.CurrencyContainer.Object.Active = false;
        ShineParticles.StopAndClear();
        foreach (var piece in Surroundings)
        {
            piece.AnchoredPosition = default;
            piece.Object.LocalScale = Vector2.One;
        }
        Overlay.Alpha = 1;
        Object.LocalScale = default;
        SetAnyReward(rewardItem);
    }

    /// <summary>The flight out of a chest. A new item keeps its back turned.</summary>
    public Sequence GetJumpSequence(float duration, Rect startPosition, Vector2 jumpVector, bool isNew) => Step(duration, t =>
    {
        if (!isNew) Overlay.Alpha = RevealAlpha.At(t);
        var edgeOn = MathF.Abs(MathF.Cos(RevealRotation.At(t) * MathF.PI));
        Object.LocalScale = new Vector2(edgeOn, 1) * (isNew ? NewRevealScale : RevealScale).At(t);
        Object.Rect!.AnchoredPosition = startPosition.AnchoredPosition + jumpVector * RevealJump.At(t) * RevealJumpHeight;
    });

    public Sequence GetItemSequence(object rewardItem, bool isNewItem)
    {
        var content = (rewardItem switch
        {
            CurrencyUIAdapter money => MoneyContent(money.CurrencyData, SliderStartOffset, NameStartOffset, MoveSeconds, QuantitySeconds),
            PartCardUIAdapter cards => PartContent(cards),
            RoverPilotSkinDataItem or GameLocationDataItem => Face.Skin.GetTitleJump(NameStartOffset, MoveSeconds),
            _ => throw new ArgumentException("Unhandled reward"),
        }).Eased(TextFieldEasing);
        if (!isNewItem) return new Sequence().Append(() =>
        {
            Overlay.Alpha = 0;
            Object.LocalScale = Vector2.One;
        }).Append(content);

        NewText.Text = TextPresets.GetLocalization(rewardItem is PartCardUIAdapter ? InGameText.CRATE_NEWITEM : InGameText.CONGRATULATIONS);
        var reveal = new Sequence()
            .Append(() => AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.ChestNewPart))
            .Append(GetNewRevealSequence())
            .Append(GetNewPunchSequence());
        var contentStart = reveal.Duration - (rewardItem is PartCardUIAdapter ? 0 : NewPunchSeconds);
        return reveal.Insert(contentStart, content).Insert(contentStart + NewTextInterval, GetNewTextSequence());
    }

    public Sequence GetNewRevealSequence() => Step(NewRevealSeconds, t => Overlay.Alpha = NewOverlayAlpha.At(t))
        .Join(Glow.GetAnimationSequence(isIdleEnding: false, isAnimToDefault: false))
        .OnStart(() =>
        {
            Overlay.Alpha = 1;
            Object.LocalScale = new(NewRevealScale.At(1));
            Glow.Object.Active = true;
            foreach (var particles in FlashParticles) particles.Play();
        });

    public Sequence GetNewPunchSequence() => Step(NewPunchSeconds, t => Object.LocalScale = new(NewPunchScale.At(t)));

    public Sequence GetNewTextSequence() => new SequenceData<Vector2>(new(NewTextStartScale), Vector2.One, NewTextSeconds, Ease.OutBack)
        .Scaling(NewText)
        .Join(TweenGradient(NewText, NewTextGradient, NewTextSeconds));

    protected override void OnDisabled() => Glow.SetInitialValues();

    Sequence Step(float seconds, Action<float> show) => new Sequence().Append(Tween.Value(0f, 1, seconds, show)).BoundTo(this);

    Sequence MoneyContent(CurrencyItem money, float lineOffset, float nameOffset, float moveSeconds, float quantitySeconds) => new Sequence()
        .Append(currency.GetCurrencyJump(lineOffset, moveSeconds))
        .Join(currency.GetCurrencyFieldJump(nameOffset, moveSeconds))
        .Append(currency.GetCurrencyQuantityJump(QuantityScale, quantitySeconds))
        .Append(currency.GetCurrencyAccrualAnimation(money, isSavingValue: true));

    Sequence PartContent(PartCardUIAdapter cards)
    {
        var rarity = RoverPartsManager.Instance.GetGameItemByID(cards.ID).Rarity;
        var content = new Sequence()
            .Append(() =>
            {
                ShineParticles.Play();
                Glow.Object.Active = true;
                Glow.PlayIdleLoopAnim();
            })
            .Append(part.GetSliderJump(SliderStartOffset, MoveSeconds))
            .Join(part.GetNameFieldJump(NameStartOffset, MoveSeconds))
            .Append(part.GetQuantityFieldJump(QuantityScale, QuantitySeconds));
        if (cards.KeptValue > 0) content.Append(part.GetIncrementCardsAnimation(cards.KeptValue));
        else content.Append(() => Slider.SetValue(part.MaxCardsCount, part.MaxCardsCount, rarity));
        if (cards.ExtraValue <= 0) return content;

        var payment = RoverPartsManager.Instance.GetCompensationOverParts(rarity, cards.ExtraValue);
        currency.SetBalance(new(coins, CurrencyTypes.COINS));
        currency.CurrnencyName.Text = TextPresets.GetLocalization(InGameText.EXTRA_GOLD, payment.Price);
        coins += payment.Price;
        return content
            .Append(Slider.TellFullSet(TransitionSeconds))
            .AppendInterval(TransitionDelay)
            .Append(Slider.GetFade(1, 0, TransitionSeconds))
            .Append(MoneyContent(payment, 0, 0, 0, 0));
    }
}
