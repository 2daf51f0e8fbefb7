using R3;

namespace Dunetrekka.Game;

/// <summary>The first thing a new player reads. Texts in other languages are not there yet.</summary>
public sealed class GDPRWindow : WindowUI
{
    static readonly (string Icon, string Text)[] Promises =
    [
        ("star", "Your rovers, stars and races are saved, so you can carry on where you stopped."),
        ("privacy", "A record of your play and reports of crashes are kept too. All of it stays on this computer: nothing is sent anywhere."),
        ("settings", "Changed your mind? The settings have a button for that."),
    ];

    CustomButton accept = null!, privacyPolicy = null!;

    public event Action? OnGDPRAccepted;

    public override void OnBackButton() { }

    public void OnPolicyAgree()
    {
        OnGDPRAccepted?.Invoke();
        Close();
    }

    protected internal override void Compose()
    {
        this.AddRect("Desert").Stretch().Object.Add(new TitleScene { HasRover = false });
        var welcome = this.AddChild<Stage>("Stage").AddRect("Welcome").Stretch();
        Object.Add(new WelcomeAnimation { ContainerToAnimate = welcome, WindowCanvas = welcome.Object.Add<Group>() });
        WavingPilot.AddTo(welcome).Pin(At.Bottom, new(-645, 40), WavingPilot.Size);
        var window = welcome.AddRect("Window").InFrame().Pin(At.Bottom, new(170, 60), new(1080, 700)).WithHoneycomb(new(32, 50));
        window.AddRibbon("Title", "Welcome aboard!").Pin(At.Top, new(0, 52));

        var rows = window.AddColumn("Promises", 16, stretches: true).Stretch(new(56, 84, 56, 150));
        foreach (var (icon, text) in Promises)
        {
            var row = rows.AddRow(icon, 24, new(24, 0, 28, 0)).OnLightPanel().Grow();
            row.AddIcon(icon, 84);
            row.AddLabel("Text", text, Texts.Label with { Size = 35, Align = At.Left, Shrinks = false }).Grow();
        }
        var buttons = window.AddRow("Buttons", 20, alignment: At.Right).Dock(Edge.Bottom, 128, new(56, 0, 56, -20));
        privacyPolicy = buttons.AddButton("PrivacyPolicy", ButtonColor.Neutral, "Privacy policy");
        accept = buttons.AddBigButton("Accept", ButtonColor.Primary, "I agree, let's go!").AsMain().AsWary();
    }

    protected override void InitButtons()
    {
        base.InitButtons();
        privacyPolicy.LeadTo(Addresses.Current.PrivacyPolicy).AddTo(WindowActiveSubscriber);
        Listen(accept.Clicks, OnPolicyAgree);
    }
}
