namespace Dunetrekka.Game;

/// <summary>A card that shows one reward, and later perhaps one of another kind.</summary>
public class BaseRewardItemComponent(RewardFace face) : Component
{
    public Color BackgroundPartColor { get; init; } = Color.White;
    public Color BackgroundCurrencyColor { get; init; } = Color.White;

    protected RewardFace Face => face;

    public virtual void SetReward(CurrencyUIAdapter currency) => Show(face.Currency).SetCurrencyData(currency);

    /// <summary>Changes nothing for a part that the player doesn't have.</summary>
    public virtual void SetReward(PartCardUIAdapter cards)
    {
        if (OwnedPart(cards) is not { } part) return;
        if (Show(face.Part) is BasePartContainerWithSliderUI withSlider) withSlider.SetPartData(part, cards);
        else face.Part.SetPartData(part.RPDI, cards.AddedValue, BasePartContainerUI.AddedFormat);
        face.NewMark?.Object.Active = CoreData.BasicUserProgress!.PartCards.Value.GetValueOrDefault(cards.ID)?.Value == cards.AddedValue;
    }

    public virtual void SetReward(RoverPilotSkinDataItem skin) => Show(face.Skin).SetSkinPartData(skin);

    public virtual void SetReward(GameLocationDataItem location) => Show(face.Location)?.SetData(location);

    /// <summary>Shows money, cards of a part, clothes or a planet.</summary>
    public void SetAnyReward(object reward)
    {
        switch (reward)
        {
            case CurrencyUIAdapter currency: SetReward(currency); break;
            case PartCardUIAdapter cards: SetReward(cards); break;
            case RoverPilotSkinDataItem skin: SetReward(skin); break;
            case GameLocationDataItem location: SetReward(location); break;
            default: throw new ArgumentException("Unhandled type");
        }
    }

    protected static UserPart? OwnedPart(PartCardUIAdapter cards) => CoreData.BasicUserProgress!.GetRoverPartProgressByID(cards.ID);

    T Show<T>(T container) where T : Component?
    {
        foreach (var one in new Component?[] { face.Part, face.Currency, face.Skin, face.Location }) one?.Object.Active = one == container;
        face.RarityFrame.Enabled = container == face.Part;
        face.NewMark?.Object.Active = false;
        (face.Background.Sprite, face.Background.Color) =
            container == face.Currency ? (RewardArt.CardOfMoney, BackgroundCurrencyColor) : (RewardArt.CardOfThings, BackgroundPartColor);
        return container;
    }
}
