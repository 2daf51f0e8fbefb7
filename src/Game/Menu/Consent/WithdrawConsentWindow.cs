using R3;
using static Dunetrekka.Game.InGameText;

namespace Dunetrekka.Game;

/// <summary>Asks whether the player still agrees, and once more before the profile goes.</summary>
public sealed class WithdrawConsentWindow : WindowUI
{
    Popup question = null!, confirmation = null!;
    UiDefaultWindowAnimation firstClosing = null!, secondOpening = null!;
    MessageBody questionBody = null!, confirmationBody = null!;
    CustomButton yes = null!, no = null!, privacyPolicy = null!, want = null!, dontWant = null!;

    protected override bool IsTrackable => false;

    public override void Open(bool isForce = false)
    {
        firstClosing.Finish();
        firstClosing.WindowCanvas.Alpha = 1;
        firstClosing.WindowCanvas.CatchesPointer = true;
        question.Object.Active = true;
        confirmation.Object.Active = false;
        base.Open(isForce);
    }

    protected internal override void Compose()
    {
        question = this.AddPopup("Question", "", MessageBody.PopupSize);
        questionBody = new(question) { Icon = "privacy" };
        privacyPolicy = questionBody.Buttons.AddButton("PrivacyPolicy", ButtonColor.Neutral);
        no = questionBody.Buttons.AddButton("No", ButtonColor.Neutral).Sized(260);
        yes = questionBody.Buttons.AddButton("Yes").AsMain().Sized(260);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = question.Frame.Rect });
        firstClosing = question.Frame.Object.Add<UiDefaultWindowAnimation>();
        firstClosing.OnFinishClose += AskAgain;

        confirmation = this.AddPopup("Confirmation", "", MessageBody.PopupSize);
        secondOpening = confirmation.Frame.Object.Add<UiDefaultWindowAnimation>();
        secondOpening.OnFinishOpen += () => secondOpening.WindowCanvas.CatchesPointer = true;
        confirmationBody = new(confirmation) { Icon = "trash" };
        want = confirmationBody.Buttons.AddButton("Want", ButtonColor.Danger).AsWary().Wide();
        dontWant = confirmationBody.Buttons.AddButton("DontWant").AsMain().Wide();
    }

    protected override void InitTextFields()
    {
        base.InitTextFields();
        question.Title = TextPresets.GetLocalization(GDPR_LABEL);
        questionBody.Text = TextPresets.GetLocalization(GDPR_TEXT);
        privacyPolicy.Text = TextPresets.GetLocalization(PRIVACY_POLICY);
        yes.Text = TextPresets.GetLocalization(YES);
        no.Text = TextPresets.GetLocalization(NO);
        confirmation.Title = TextPresets.GetLocalization(GDPR_DELETE_PROFILE_HEADER);
        confirmationBody.Text = TextPresets.GetLocalization(GDPR_DELETE_PROFILE_DESCRIPTION);
        want.Text = TextPresets.GetLocalization(GDPR_WANT);
        dontWant.Text = TextPresets.GetLocalization(GDPR_DONT_WANT);
    }

    protected override void InitButtons()
    {
        base.InitButtons();
        privacyPolicy.LeadTo(Addresses.Current.PrivacyPolicy).AddTo(WindowActiveSubscriber);
        Listen(yes.Clicks, Close);
        Listen(no.Clicks, LeaveQuestion);
        Listen(want.Clicks, () => GameModeManager.Instance.SetGameState(GameModeState.RELOAD_GAME));
        Listen(dontWant.Clicks, Close);
    }

    void LeaveQuestion()
    {
        firstClosing.WindowCanvas.CatchesPointer = false;
        firstClosing.StartCloseAnimation();
    }

    void AskAgain()
    {
        question.Object.Active = false;
        confirmation.Object.Active = true;
        secondOpening.StartOpenAnimation();
        // The second half of a double click must not delete the profile.
        secondOpening.WindowCanvas.CatchesPointer = false;
    }
}
