using static Dunetrekka.Game.TextPresets;

namespace Dunetrekka.Game;

/// <summary>The player's name to edit, the distance driven and the parts found.</summary>
public sealed class PilotStatsWindow : WindowUI
{
    const int LongestName = 16;

    Popup popup = null!;
    Button backdrop = null!;
    TextInput nameInput = null!;
    Label statistics = null!;
    (Label Name, Label Value) distance, parts;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        distance.Value.Text = GetLocalization(InGameText.MILEAGE_FORMAT, Progress.CompanyMissions.Value.Values.Sum(one => one.TotalMileage));
        parts.Value.Text =
            GetLocalization(InGameText.PROGRESS_FORMAT, Progress.RoverParts.Value.Count, RoverPartsManager.Instance.GetAllPartsCount());
        Listen(Progress.PlayerName, name => nameInput.Text = name);
        nameInput.EditEnded = Rename;
    }

    public override void Close()
    {
        // A quick click beside the window ends the edit and closes it before the field has noticed.
        if (nameInput is { IsEditing: true, IsSelected: false }) Rename(nameInput.Text);
        nameInput.EditEnded = null;
        base.Close();
    }

    protected internal override void Compose()
    {
        popup = this.AddPopup("Popup", "", new(1160, 660), Close);
        backdrop = popup.AddBackdrop();
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        popup.Body.AddRect("Portrait").OnLight(LightColor.Teal).Dock(Edge.Left, 360).AddPilot("Pilot", 380, isPlayers: true).Pin(At.Center);

        var column = popup.Body.AddColumn("Facts", 16, alignment: At.Center, stretches: true).Stretch(new(392, 0, 0, 0));
        nameInput = column.AddTextField("Name", maxLength: LongestName);
        nameInput.Label!.IsVerbatim = true;
        nameInput.AddIcon("edit", 48).Pin(At.Right, new(-16, 0));
        statistics = column.AddLabel("Statistics", "", Texts.Section with { Align = At.BottomLeft }).Sized(height: 80);
        distance = AddFact("Distance", "flag");
        parts = AddFact("Parts", "parts");

        (Label, Label) AddFact(string name, string icon)
        {
            var row = column.AddListRow(name);
            row.AddIcon(icon);
            return (row.AddLabel("Name", "", Texts.Label with { Size = 32, Align = At.Left }).Grow(),
                row.AddLabel("Value", "", Texts.Number with { Color = Colors.Reward, Wraps = false }));
        }
    }

    protected override void InitTextFields()
    {
        popup.Title = GetLocalization(InGameText.PROFILE);
        statistics.Text = GetLocalization(InGameText.STATISTICS);
        distance.Name.Text = GetLocalization(InGameText.TOTAL_DISTANCE);
        parts.Name.Text = GetLocalization(InGameText.TOTAL_PARTS_PROGRESS);
    }

    protected override void InitButtons() => Listen(backdrop.Clicks, Close);

    /// <summary>An empty name keeps the old one.</summary>
    void Rename(string text)
    {
        if (text.Trim() is { Length: > 0 } name && name != Progress.PlayerName.Value)
        {
            Progress.ChangeProfileName(name);
            SocialManager.Instance.TellNewName();
        }
        nameInput.Text = Progress.PlayerName.Value;
    }
}
