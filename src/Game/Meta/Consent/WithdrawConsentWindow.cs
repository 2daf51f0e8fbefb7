using R3;
using static Dunetrekka.Game.InGameText;

namespace Dunetrekka.Game;

/// <summary>Asks whether the player still agrees, and once more before the profile goes.</summary>
public sealed class WithdrawConsentWindow : WindowUI
{
    Popup question = null!, confirmation = null!;
    Label questionText = null!, descriptionText = null!;
    PushButton yes = null!, no = null!, privacyPolicy = null!, want = null!, dontWant = null!;

    protected override bool IsTrackable => false;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        (question.Object.Active, question.Frame.Object.GetOrAdd<Group>().Alpha) = (true, 1);
        confirmation.Object.Active = false;
    }

    protected internal override void Compose()
    {
        question = this.AddPopup("Question", "", new(960, 560));
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = question.Frame.Rect });
        (questionText, var answers) = AddText(question);
        privacyPolicy = answers.AddButton("PrivacyPolicy", ButtonColor.Neutral, "Privacy policy");
        no = answers.AddButton("No", ButtonColor.Neutral);
        yes = answers.AddButton("Yes");

        confirmation = this.AddPopup("Confirmation", "", new(960, 560));
        (descriptionText, answers) = AddText(confirmation);
        want = answers.AddButton("Want", ButtonColor.Danger);
        dontWant = answers.AddButton("DontWant");
    }

    protected override void InitTextFields()
    {
        base.InitTextFields();
        question.Title = TextPresets.GetLocalization(GDPR_LABEL);
        questionText.Text = TextPresets.GetLocalization(GDPR_TEXT);
        yes.Text = TextPresets.GetLocalization(YES);
        no.Text = TextPresets.GetLocalization(NO);
        confirmation.Title = TextPresets.GetLocalization(GDPR_DELETE_PROFILE_HEADER);
        descriptionText.Text = TextPresets.GetLocalization(GDPR_DELETE_PROFILE_DESCRIPTION);
        want.Text = TextPresets.GetLocalization(GDPR_WANT);
        dontWant.Text = TextPresets.GetLocalization(GDPR_DONT_WANT);
    }

    protected override void InitButtons()
    {
        base.InitButtons();
        PrivacyPolicy.Serve(privacyPolicy);
        yes.Clicks.Subscribe(_ => Close()).AddTo(WindowActiveSubscriber);
        no.Clicks.Subscribe(_ => AskAgain()).AddTo(WindowActiveSubscriber);
        want.Clicks.Subscribe(_ => GameModeManager.Instance.SetGameState(GameModeState.RELOAD_GAME)).AddTo(WindowActiveSubscriber);
        dontWant.Clicks.Subscribe(_ => Close()).AddTo(WindowActiveSubscriber);
    }

    static (Label Text, Stack Buttons) AddText(Popup popup)
    {
        var rows = popup.Body.AddColumn("Content", 24, stretches: true).Stretch();
        var text = rows.AddLabel("Text", "", Texts.Label with { Size = 34, Align = At.Center }).Grow();
        return (text, rows.AddRow("Buttons", 16, alignment: At.Center));
    }

    void AskAgain() => question.Frame.PopOut().OnComplete(() =>
    {
        question.Object.Active = false;
        confirmation.Object.Active = true;
        confirmation.Frame.PopIn();
    });
}
