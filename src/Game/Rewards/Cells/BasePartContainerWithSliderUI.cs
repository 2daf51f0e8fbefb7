namespace Dunetrekka.Game;

/// <summary>Cards of a part, and how far they take it towards its next level. It waits hidden for its steps.</summary>
public sealed class BasePartContainerWithSliderUI(Image picture, Label quantity, CardSliderAnimationUI cardSlider)
    : BasePartContainerUI(picture, quantity)
{
    UserPart partProgress = null!;
    int cardCountBeforeUpdate;
    bool hidesSlider;

    public CardSliderAnimationUI SliderContainer => cardSlider;
    public int NextLvlCardsCount => Parts.GetLevelPrice(partProgress.RPDI.ID, partProgress.Level.Value + 1).Cards;
    public int MaxCardsCount => Parts.CardsMaxCount(partProgress.RPDI.ID);

    static RoverPartsManager Parts => RoverPartsManager.Instance;
    int Goal => partProgress.Level.Value == Parts.PartMaxLevel(partProgress.RPDI.ID) ? -1 : NextLvlCardsCount;

    public void SetPartData(UserPart part, PartCardUIAdapter partCard)
    {
        SetPartData(part.RPDI, partCard.AddedValue, AddedFormat);
        partProgress = part;
        cardCountBeforeUpdate = partCard.ValueBeforeAdding;
        hidesSlider = partCard.IsNew;
        cardSlider.Object.Active = false;
        Quantity.Object.LocalScale = default;
        PartName?.Color = Color.Clear;
        cardSlider.SetValue(cardCountBeforeUpdate, Goal, part.RPDI.Rarity);
    }

    public Sequence GetNameFieldJump(float nameStartPosition, float duration) => PartName?.SlideIn(nameStartPosition, duration) ?? new();

    public Sequence GetQuantityFieldJump(Curve curve, float duration) => Quantity.PopUp(curve, duration);

    public Sequence GetSliderJump(float startPosition, float duration) => hidesSlider ? new() : ShowSlider()
        .Append(cardSlider.GetAnchorJumpYSequence(startPosition, 0, duration))
        .Join(cardSlider.GetFade(0, 1, duration));

    public Sequence GetIncrementCardsAnimation(int incrementValue) =>
        hidesSlider ? new() : ShowSlider().Append(cardSlider.SetAnimatedValue(cardCountBeforeUpdate, incrementValue, Goal));

    Sequence ShowSlider() => new Sequence().Append(() => cardSlider.Object.Active = true);
}
