namespace Dunetrekka.Game;

/// <summary>A new planet on the star road.</summary>
public sealed class PlanetRewardUI : BaseStarRoadRewardUI
{
    const float BiomeAlphaMain = 0.85f, BiomeAlphaNew = 1;

    readonly PlanetTitleUI title;

    public PlanetRewardUI(StarRoadCellFace face) : base(face)
    {
        var window = face.Background.AddChild<ClipArea>("Window").Stretch(new(8));
        window.Object.SiblingIndex = 0;
        var scenery = window.AddPicture("Scenery", RewardArt.Present, 720).Pin(At.Center).Colored(Color.White.WithAlpha(0.25f));
        title = face.Button.Object.Add(new PlanetTitleUI(face.AddWords("Name", 56), face.AddReward(), scenery));
    }

    protected override void InternalUpdateValues(int starCount, KeyValuePair<int, CompositeResource> reward, RewardSource source)
    {
        if (GameLocationsManager.Instance.TryGetGameItemByID(reward.Value.Location, out var planet)) title.Init(planet);
        else LogMissingRecord();
    }

    protected override void InternalSetElementState(bool isGiven) =>
        title.BiomeImage.Color = Color.White.WithAlpha(HasEnoughStars && !isGiven ? BiomeAlphaNew : BiomeAlphaMain);
}
