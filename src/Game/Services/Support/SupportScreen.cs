namespace Dunetrekka.Game;

/// <summary>Two pages: common questions, and a message to write.</summary>
/// <param name="attached">What goes with the message, for the player to read.</param>
/// <param name="save">Gives the file that holds the message, or none when there is none.</param>
public sealed class SupportScreen(string attached, Func<string, string?> save, bool startsWithMessage) : ServiceScreen
{
    public const int Questions = 8;

    const int LongestMessage = 600;
    const float RingRoom = 8;

    static readonly PerRun<string> draft = new("");
    static readonly TextStyle Prose = Texts.Label with { Size = 32, Align = At.Left, Shrinks = false };

    TextInput message = null!;
    Label status = null!;
    string? savedAs;

    /// <summary>What was written but not saved. It is there when the screen opens again.</summary>
    public static string Draft { get => draft.Value; set => draft.Value = value; }

    protected internal override void Compose()
    {
        var popup = this.AddPopup("Popup", Text(ServiceText.SUPPORT_TITLE), new(1600, 1120), Close);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        var tabs = popup.Body.AddTabs("Tabs").Dock(Edge.Top, 84, new(24, 0, 0, 0));
        tabs.AddTab("Questions", Text(ServiceText.SUPPORT_QUESTIONS), Art.Icon("question"));
        tabs.AddTab("Message", Text(ServiceText.SUPPORT_WRITE), Art.Icon("mail"));
        var panel = popup.Body.AddRect("Pages").OnPanel().Stretch(new(0, 84, 0, 0));
        var questions = AddQuestions(panel);
        var form = AddForm(panel);
        tabs.Changed = page =>
        {
            questions.Object.Active = page == 0;
            form.Object.Active = page == 1;
            App.Interface.Selected = page == 1 ? message : null;
        };
        message.Text = Draft;
        OnCloseStarted += () => Draft = message.Text;
        tabs.Chosen = startsWithMessage ? 1 : 0;
        tabs.Changed(tabs.Chosen);
    }

    static ScrollList AddQuestions(Component panel)
    {
        var list = panel.AddScrollList("Questions", 10, new(RingRoom)).Stretch(new(28 - RingRoom));
        for (var number = 1; number <= Questions; number++)
        {
            var question = TextPresets.GetLocalization($"faq_question_{number}");
            AddFold(list.Rows, "question", question, TextPresets.GetLocalization($"faq_answer_{number}"), Prose);
        }
        return list;
    }

    Stack AddForm(Component panel)
    {
        var form = panel.AddColumn("Form", 16, stretches: true).Stretch(new(28 - RingRoom));
        var list = form.AddScrollList("Sheet", padding: new(RingRoom)).Grow();
        list.Rows.AddLabel("Notice", Text(ServiceText.SUPPORT_NOTICE), Prose);
        list.Rows.AddLabel("Prompt", Text(ServiceText.SUPPORT_PROMPT), Texts.Section with { Align = At.Left });
        message = list.Rows.AddTextArea("Text", LongestMessage).Sized(height: 370);
        AddFold(list.Rows, "attachment", Text(ServiceText.SUPPORT_ATTACHED), attached, Prose with { Size = 26 });

        var foot = form.AddRow("Foot", 24, new(RingRoom, 0, RingRoom, 0)).Sized(height: 110);
        status = foot.AddLabel("Status", "", Prose with { Size = 28, Shrinks = true }).Sized(0).Grow();
        status.IsVerbatim = true;
        foot.AddButton("Save", ButtonColor.Primary, Text(ServiceText.SUPPORT_SAVE)).AsMain().Sized(260).OnClick(Save);
        return form;
    }

    static void AddFold(Component list, string icon, string title, string text, TextStyle style)
    {
        var header = list.AddAccordion(title, icon, title);
        var body = list.AddColumn("Unfolded", 0, new(32, 20, 32, 24), stretches: true).OnLightPanel();
        body.AddLabel("Text", text, style).IsVerbatim = true;
        body.Object.Active = false;
        header.Changed = isOpen => body.Object.Active = isOpen;
    }

    void Save()
    {
        if (string.IsNullOrWhiteSpace(message.Text))
        {
            // After the second half of a double click the file is still what the player wants to know.
            if (savedAs is null) Say(Text(ServiceText.SUPPORT_EMPTY), Colors.Warning);
        }
        else if ((savedAs = save(message.Text)) is null) Say(Text(ServiceText.SUPPORT_NOT_SAVED), Colors.Warning);
        else
        {
            Draft = message.Text = "";
            Say($"{Text(ServiceText.SUPPORT_SAVED)}\n{savedAs}", Colors.Good);
        }
    }

    void Say(string text, Color color)
    {
        status.Text = text;
        status.Style = status.Style with { Color = color };
    }
}
