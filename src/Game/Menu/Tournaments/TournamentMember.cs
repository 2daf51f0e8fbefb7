using R3;

namespace Dunetrekka.Game;

/// <summary>Somebody's row on the board, with a button that shows their rover.</summary>
public sealed class TournamentMember : Component
{
    public const float Height = 72;

    static readonly string[] Medals = ["medal", "medal_silver", "medal_bronze"];
    static readonly PerRun<bool> isRequesting = new(false);

    readonly ListRow row;
    readonly Label position, nickname, record;
    readonly Image medal;
    FarmingTournamentPlayer player = null!;
    string tournamentId = "";
    GameLocationDataItem location = null!;
    IDisposable? request;

    TournamentMember(ListRow row, bool hasButton)
    {
        this.row = row;
        position = row.AddText("Position", "", Texts.Number with { Size = 36, Wraps = false }).Sized(64);
        medal = position.AddIcon("medal", 60).Pin(At.Center);
        nickname = row.AddText("Name", "", Texts.Label with { Size = 32, Align = At.Left }).ShareRoom();
        nickname.IsVerbatim = true;
        record = row.AddText("Record", "", Texts.Number with { Size = 36, Color = Colors.Reward, Wraps = false });
        if (!hasButton) return;
        row.Get<Stack>()!.Padding = new(12, 0, 8, 0);
        row.AddSmallRoundButton("ShowRover", "cat_wheels").OnClick(ShowRover);
    }

    public static TournamentMember AddTo(Component board) => AddTo(board, hasButton: true);

    public static TournamentMember AddTo(Component parent, bool hasButton)
    {
        var row = parent.AddListRow("Member").Sized(height: Height);
        return row.Object.Add(new TournamentMember(row, hasButton));
    }

    /// <param name="enableBackground">Marks the player's own row.</param>
    public void Setup(
        FarmingTournamentPlayer player, string tournamentId, GameLocationDataItem location, string position, bool enableBackground)
    {
        if (player.UserID != this.player?.UserID) request?.Dispose();
        this.player = player;
        this.tournamentId = tournamentId;
        this.location = location;
        if (row.IsOwn != enableBackground) row.IsOwn = enableBackground;
        this.position.Text = position;
        nickname.Text = player.Nickname;
        record.Text = TextPresets.GetLocalization(InGameText.MILEAGE_FORMAT, MathF.Ceiling(player.Mileage));
        var icon = int.TryParse(position, out var place) ? Medals.ElementAtOrDefault(place - 1) : null;
        medal.Object.Active = icon is not null;
        this.position.Color = icon is null ? Color.White : ColorPresets.TRANSPARENT;
        if (icon is not null) medal.Sprite = Art.Icon(icon);
    }

    public void ShowPopup(FarmingTournamentPlayer player)
    {
        var popup = (RoverConstructionPopup)UIManager.Instance.GetWindowByType(UiWindows.RoverConstructionPopup)!;
        popup.Setup(player, tournamentId, location, position.Text);
        UIManager.Instance.OpenWindow(UiWindows.RoverConstructionPopup);
    }

    /// <summary>An answer for a row that is no longer seen opens nothing.</summary>
    protected override void OnDisabled() => request?.Dispose();

    void ShowRover()
    {
        if (isRequesting.Value) return;
        var boards = CoreData.BasicTournaments!;
        if (boards.HasFullPlayerData(tournamentId, player.UserID))
        {
            ShowPopup(boards.PlayersData[player.UserID][tournamentId]);
            return;
        }
        isRequesting.Value = true;
        request = boards.GetFarmingTournamentPlayer(tournamentId, player.UserID).Do(onDispose: () => isRequesting.Value = false)
            .Subscribe(answer =>
            {
                if (answer.TournamentPlayerOut is { } full && UIManager.Instance.IsInFront(Object.GetAbove<WindowUI>()!))
                    ShowPopup(new(full));
            });
    }
}
