namespace Dunetrekka.Game;

/// <summary>A chest of cards on the star road.</summary>
public sealed class PartPackUI(StarRoadCellFace face) : BaseStarRoadRewardUI(face)
{
    readonly Image picture = face.AddReward();
    readonly Label name = face.AddWords("Name", 44);

    protected override void InternalUpdateValues(int starCount, KeyValuePair<int, CompositeResource> reward, RewardSource source)
    {
        if (!PartPacksManager.Instance.TryGetGameItemByID(reward.Value.PartPacks.First(), out var pack))
        {
            LogMissingRecord();
            return;
        }
        Object.Name = pack.ID;
        name.Text = TextPresets.GetLocalization(pack.LocalizationName);
        picture.Sprite = SpriteHelperUI.Instance.GetChestSprite(ChestRewardUIAdapter.GetTypeFromID(pack.ID));
    }

    protected override void InternalSetElementState(bool isGiven) { }
}
