using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A mission's tile on the map.</summary>
public sealed class PlanetMissionUI : Component
{
    const float StarSize = 64, MiddleStarLift = 10;

    public static readonly Vector2 Size = new(336, 278);

    static readonly Color LockedShade = Color.Hex("#565C74");

    readonly AnimatedButtonWithGrayscale goButton;
    readonly Image picture, numberPlate, difficultyPlate, lightBorder, padlock;
    readonly Image[] stars;
    readonly Label number, difficulty, lockedText;
    readonly NotificationMark badge;
    readonly AnimationItemListAppear appearance;
    Action<GameMissionDataItem, UserActivityGameState>? onClickReaction;

    PlanetMissionUI(Component place)
    {
        goButton = place.AddPushButton<AnimatedButtonWithGrayscale>("Go", Art.Kit("tile"), "button_focus").Stretch().OnClick(BtnClick);
        lightBorder = goButton.Body.AddImage("Border", MapArt.Of("current"), SpriteFit.Sliced).IgnoringLayout().Stretch(new(-8));
        lightBorder.Object.SiblingIndex = 0;
        var face = goButton.Body.AddRect("Face").IgnoringLayout().Stretch();
        picture = face.AddImage("Picture", null).Pin(At.Top, new(0, -14), new(312, 184));
        numberPlate = picture.AddImage("Plate", MapArt.Of("number")).Pin(At.TopLeft, new(4, -4));
        number = numberPlate.AddLabel("Number", "", Texts.Button).Stretch(new(0, 0, 12, 0));
        padlock = picture.AddIcon("lock", 92).Pin(At.Center);
        stars = [AddStar(-1, 0), AddStar(0, MiddleStarLift), AddStar(1, 0)];
        difficultyPlate = face.AddImage("Difficulty", Art.Kit("plate_white"), SpriteFit.Sliced).Pin(At.Bottom, new(0, 14), new(168, 38));
        difficulty = difficultyPlate.AddLabel("Text", "", Texts.Count with { Size = 30, Color = Color.White }).Stretch(new(8, 0, 8, 0));
        lockedText = face.AddLabel("Locked", "", Texts.Count.Quiet).Dock(Edge.Bottom, 64, new(16));
        badge = face.AddBadge("Badge").OnCorner(new(-16, -8));
        appearance = goButton.Object.Add(new AnimationItemListAppear(goButton.Object.Rect!));

        Image AddStar(int side, float lift) => picture.AddIcon("star", StarSize).Pin(At.Bottom, new(side * (StarSize + 4), lift - 30));
    }

    public GameMissionDataItem GameMissionData { get; private set; } = null!;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    public static PlanetMissionUI AddTo(Component grid)
    {
        var place = grid.AddRect("Mission").Sized(Size.X, Size.Y);
        return place.Object.Add(new PlanetMissionUI(place));
    }

    public void Init(GameMissionDataItem mission, INotifier? notifier, Action<GameMissionDataItem, UserActivityGameState> onClick)
    {
        GameMissionData = mission;
        onClickReaction = onClick;
        var isUnlocked = Progress.IsMissionUnlocked(mission);
        padlock.Object.Active = lockedText.Object.Active = !isUnlocked;
        difficultyPlate.Object.Active = isUnlocked;
        picture.Sprite = mission.TileSprite;
        picture.Color = isUnlocked ? Color.White : LockedShade;
        SetActiveBorder(Progress.CurrentMission.ID == mission.ID);
        goButton.SetAnimate(isUnlocked);

        difficulty.Text = TextPresets.GetLocalization(mission.Difficulty.ToString());
        difficulty.Color = mission.Difficulty switch
        {
            Difficulty.Easy => ColorPresets.DIFFICULTY_EASY,
            Difficulty.Normal => ColorPresets.DIFFICULTY_NORMAL,
            Difficulty.Hard => ColorPresets.DIFFICULTY_HARD,
            _ => difficulty.Color,
        };
        // The red can't be read on a dark ground, nor the others on a light one.
        difficultyPlate.Color = mission.Difficulty == Difficulty.Hard ? Colors.Text : Colors.Sunk;
        lockedText.Text = TextPresets.GetLocalization(InGameText.LOCKED);
        number.Text = TextFormatter.FormatNumber(GameLocationsManager.Instance.GetPositionInLocation(mission.ID));

        var won = Progress.CompanyMissions.Value.GetValueOrDefault(mission.ID)?.Stars ?? 0;
        for (var i = 0; i < stars.Length; i++)
        {
            stars[i].Object.Active = isUnlocked;
            stars[i].Sprite = Art.Icon(i < won ? "star" : "star_empty");
        }
        numberPlate.Color = won > 0 ? ColorPresets.BG_MISSION_NORMAL : ColorPresets.BG_MISSION_BLACK;
        badge.Refresh(notifier);
    }

    public void SetActiveBorder(bool isActive) => lightBorder.Object.Active = isActive;

    public Sequence Appear() => appearance.Appear();

    public void BtnClick()
    {
        if (Progress.IsMissionUnlocked(GameMissionData)) onClickReaction?.Invoke(GameMissionData, UserActivityGameState.Campaign);
        else UIManager.Instance.ShowTooltip(TextPresets.GetLocalization(InGameText.COMPLETE_PREV_MISSIONS_PLANET), padlock.Rect.WorldCenter);
    }
}
