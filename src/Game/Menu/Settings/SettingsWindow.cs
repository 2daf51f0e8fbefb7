using R3;
using static Dunetrekka.Game.InGameText;

namespace Dunetrekka.Game;

/// <summary>The panel below the cog: switches, and the ways to languages, help and privacy.</summary>
public sealed class SettingsWindow : WindowUI
{
    const float Width = 720, FromEdge = 24, FromTop = 144;
    const string VersionFormat = "ver: {0} ({1}) {2} b: {3} {4} id: {5}";

    SoundSwitches sounds = null!;
    SwitcherUI replays = null!;
    Button emptyArea = null!;
    CustomButton language = null!, support = null!, withdrawConsent = null!, manualLogin = null!, chat = null!, forum = null!;
    Stack community = null!;
    Label communityHeader = null!, version = null!;

    public static string DISCORD_LINK => Addresses.Current.Chat;

    public static string REDDIT_LINK => Addresses.Current.Forum;

    public override TopPanel.State TopPanelState { get; } =
        new() { ShowPilotSkinsButton = true, ShowStarRoadButton = true, ShowSettingsButton = true };

    protected override bool IsTrackable => false;

    public override void Minimize(bool withAnimation = false) => Close();

    protected internal override void Compose()
    {
        emptyArea = this.AddChild<NonDrawingGraphicUI>("EmptyArea").Stretch().Object.Add<Button>();
        var stage = this.AddFullStage("Stage");
        var drawer = stage.AddRect("Drawer").Dock(Edge.Right, Width + FromEdge);
        Object.Add(new UiSettingWindowAnimation { ContainerToAnimate = drawer });
        var panel = drawer.AddColumn("Panel", 16, new(56, 56, 56, 52), stretches: true).InFrame()
            .Pin(At.TopLeft, new(0, -FromTop)).Sized(Width);

        sounds = new(panel);
        replays = panel.AddSetting("Replays", "ghost", REPLAYS_SWITCH_HEADER).AddSwitch("Switch");
        language = panel.AddSetting("Language", "language", LANGUAGE).AddButton("Choose", ButtonColor.Secondary).Sized(260, 80);

        var help = panel.AddRow("Help", 16, new(0, 8, 0, 0));
        support = AddWay(help, "Support", "mail");
        withdrawConsent = AddWay(help, "WithdrawConsent", "privacy");
        manualLogin = AddWay(help, "ManualLogin", "pilot");

        community = panel.AddColumn("Community", 8, stretches: true);
        communityHeader = community.AddLabel("Header", "", Texts.Section);
        var pages = community.AddRow("Pages", 16);
        chat = AddWay(pages, "Chat", "chat");
        forum = AddWay(pages, "Forum", "forum");

        version = panel.AddLabel("Version", "", Texts.Caption);
        version.IsVerbatim = true;

        static CustomButton AddWay(Component row, string name, string icon) =>
            row.AddButton(name, ButtonColor.Neutral).WithIcon(icon, 52).WithText("").ShareRoom();
    }

    protected override void InitTextFields()
    {
        language.Text = TextPresets.GetLocalization(CURRENT_LANGUAGE);
        support.Text = TextPresets.GetLocalization(SUPPORT_CONVERSATION);
        withdrawConsent.Text = TextPresets.GetLocalization(GDPR_LABEL);
        communityHeader.Text = TextPresets.GetLocalization(SOCIAL_HEADER);
        chat.Text = TextPresets.GetLocalization(SOCIAL_CHAT);
        forum.Text = TextPresets.GetLocalization(SOCIAL_FORUM);
        manualLogin.Object.Active = false;
        version.Text = string.Format(
            VersionFormat, CoreData.APP_VERSION, CoreData.ANDR_INT_APP_VERSION, '\n', CoreData.BUILDSERVER_BUILD_NUMBER, '\n',
            CoreData.BasicUserProgress?.UserID);
    }

    protected override void InitButtons()
    {
        var device = CoreData.BasicUserProfile!;
        sounds.Connect().AddTo(WindowActiveSubscriber);
        replays.Connect(device.IsReplaysOn, isOn => device.IsReplaysOn = isOn).AddTo(WindowActiveSubscriber);
        Listen(emptyArea.Clicks, Close);
        Listen(language.Clicks, () => UIManager.Instance.OpenWindow(UiWindows.PopUpSelectLanguage));
        Listen(support.Clicks, () => SDKManager.Instance.Get<SupportChatSDK>()?.ShowConversation());
        Listen(withdrawConsent.Clicks, () => UIManager.Instance.OpenWindow(UiWindows.WithdrawConsent));
        chat.LeadTo(DISCORD_LINK).AddTo(WindowActiveSubscriber);
        forum.LeadTo(REDDIT_LINK).AddTo(WindowActiveSubscriber);
        community.Object.Active = chat.Object.Active || forum.Object.Active;
    }
}
