namespace Dunetrekka.Game;

/// <summary>Cards of a part on the star road.</summary>
public sealed class StarRoadPartRewardUI(StarRoadCellFace face) : BaseStarRoadRewardUI(face)
{
    readonly Image shine = face.AddGlow(), picture = face.AddReward();
    readonly Label name = face.AddWords("Name", 40), count = face.AddWords("Count", 56);

    protected override void InternalUpdateValues(int starCount, KeyValuePair<int, CompositeResource> reward, RewardSource source)
    {
        var (id, cards) = reward.Value.RoverPartCards.GetAt(0);
        if (!RoverPartsManager.Instance.TryGetGameItemByID(id, out var part))
        {
            LogMissingRecord();
            return;
        }
        count.Text = TextFormatter.FormatPartCards(cards, part.Rarity, IconAlignPosition.Right);
        Object.Name = part.ID;
        name.Text = TextPresets.GetLocalization(part.LocalizationName);
        picture.Sprite = part.IconModelElement;
    }

    protected override void InternalSetElementState(bool isGiven) => shine.Object.Active = IsReady;
}
