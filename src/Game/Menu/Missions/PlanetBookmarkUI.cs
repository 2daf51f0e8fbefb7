namespace Dunetrekka.Game;

/// <summary>A planet's tab on the map, with the stars won there or those that open it.</summary>
public sealed class PlanetBookmarkUI : Component
{
    public enum BookmarkStateType { Locked, InProgress, Complete, ComingSoon }

    const float Height = 128, SelectedHeight = 144, WidthWithoutWords = 110, NarrowWidth = 134, StarSize = 32;

    static readonly TextStyle Name = Texts.Section with { Size = 32, Align = At.Left, Wraps = false }, SelectedName = Name.Dark;
    static readonly TextStyle Count = Texts.Label.Quiet with { Wraps = false }, SelectedCount = Count.Dark;

    readonly CustomButton button;
    readonly Image biome, padlock, check;
    readonly Label planetName, starCount;
    readonly NotificationMark badge;
    readonly AnimationItemListAppear appearance;
    GameLocationDataItem location = null!;
    Action<GameLocationDataItem, BookmarkStateType>? onClickReaction;
    bool isSelected, isCrowded;

    PlanetBookmarkUI(CustomButton button)
    {
        this.button = button.OnClick(BtnClick);
        var body = button.Body;
        biome = body.AddPicture("Biome", Art.Icon("planets"), 72);
        padlock = biome.AddIcon("lock", 44).Pin(At.BottomRight, new(6, -12));
        check = biome.AddIcon("check", 44).Pin(At.BottomRight, new(6, -12)).Colored(Colors.Good);
        var words = body.AddColumn("Words", alignment: At.Left);
        planetName = words.AddLabel("Name", "", Name);
        var stars = words.AddRow("Stars");
        stars.AddIcon("star", StarSize);
        starCount = stars.AddLabel("Count", "", Count);
        badge = body.AddBadge("Badge").OnCorner(new(-28, 8));
        appearance = button.Object.Add(
            new AnimationItemListAppear(button.Object.Rect!) { StartAnchorValue = new(0, -50), AnimationEase = Ease.OutQuad });
    }

    public BookmarkStateType State { get; private set; }

    public float FullWidth { get; private set; }

    static UserProgress Progress => CoreData.BasicUserProgress!;

    public static PlanetBookmarkUI AddTo(Component row)
    {
        var place = row.AddRect("Planet");
        return place.Object.Add(new PlanetBookmarkUI(Kit.AddTabButton(place, "Tab").Dock(Edge.Bottom, Height)));
    }

    public static BookmarkStateType StateOf(GameLocationDataItem location) =>
        location.MissionsCount > 0 && !Progress.IsLocationUnlocked(location) ? BookmarkStateType.Locked
        : StarsOn(location) is var all && all == 0 ? BookmarkStateType.ComingSoon
        : Progress.GetLocationEarnedStars(location) == all ? BookmarkStateType.Complete
        : BookmarkStateType.InProgress;

    public void Init(GameLocationDataItem location, INotifier? notifier, Action<GameLocationDataItem, BookmarkStateType> onClick)
    {
        this.location = location;
        onClickReaction = onClick;
        planetName.Text = TextPresets.GetLocalization(location.LocalizationName);
        biome.Sprite = location.BiomeSprite;
        UpdateStarsCount(location);
        badge.Refresh(notifier);
        FullWidth = WidthWithoutWords + Math.Max(planetName.PreferredWidth, StarSize + starCount.PreferredWidth);
        Arrange();
    }

    /// <summary>In a crowded row only the selected tab has its name.</summary>
    public void SetCrowded(bool isCrowded)
    {
        if (this.isCrowded == isCrowded) return;
        this.isCrowded = isCrowded;
        Arrange();
    }

    public void UpdateStarsCount(GameLocationDataItem location)
    {
        SetProgressState(StateOf(location));
        starCount.Text = State == BookmarkStateType.Locked
            ? TextFormatter.FormatNumber(location.StarsForOpen)
            : $"{Progress.GetLocationEarnedStars(location)}/{StarsOn(location)}";
    }

    public void SetProgressState(BookmarkStateType state)
    {
        State = state;
        padlock.Object.Active = state is BookmarkStateType.Locked or BookmarkStateType.ComingSoon;
        check.Object.Active = state == BookmarkStateType.Complete;
        badge.Object.Active = state == BookmarkStateType.InProgress;
        biome.Color = padlock.Object.Active ? ColorPresets.STARROAD_LOCKED_REWARD_COLOR : Color.White;
    }

    public void SetSelectedState(string selectedLocationId)
    {
        isSelected = location.ID == selectedLocationId;
        button.Face = Art.Kit(isSelected ? "tab_on" : "tab_off");
        button.Sized(height: isSelected ? SelectedHeight : Height).Ring!.Object.Active = !isSelected;
        (planetName.Style, starCount.Style) = isSelected ? (SelectedName, SelectedCount) : (Name, Count);
        Arrange();
    }

    public bool GetSelectedState() => isSelected;

    public string GetLocationID() => location.ID;

    public Sequence Appear() => appearance.Appear();

    public void BtnClick()
    {
        if (!isSelected) onClickReaction?.Invoke(location, State);
    }

    static int StarsOn(GameLocationDataItem location) => RaceRules.MostStars * location.CompanyMissions.Count;

    void Arrange()
    {
        var body = button.Body;
        var isNarrow = isCrowded && !isSelected;
        body.IsColumn = isNarrow;
        planetName.Object.Active = !isNarrow;
        (body.Padding, body.Spacing) = isNarrow ? (new Margins(4, 10, 4, 2), 4) : (new(12, 12, 18, 6), 8);
        this.Sized(isNarrow ? NarrowWidth : FullWidth);
    }
}
