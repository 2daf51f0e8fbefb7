using R3;

namespace Dunetrekka.Game;

/// <summary>The present for having updated the game. It flies into the top bar.</summary>
public sealed class UpdateRewardWindow : WindowUI
{
    Popup popup = null!;
    Image present = null!;
    Label text = null!;
    AnimatedButtonWithGrayscale submit = null!;
    int openings;

    public override TopPanel.State TopPanelState { get; } =
        new() { CurrenciesToShow = [CurrencyTypes.KEYCARDS, CurrencyTypes.COINS, CurrencyTypes.CRYSTALS] };

    public override void Close()
    {
        base.Close();
        CurrencyManager.SyncAllCurrencyBarBalance();
    }

    public async void OnSubmitClick()
    {
        if (!submit.Interactable) return;
        submit.Interactable = false;
        var opening = openings;
        var claim = await LoadScope.Scene.Within(CoreData.BasicUserProgress!.GetUpdateReward());
        if (!IsStillOpen() || claim.Rewards is not [{ IsOnlyCurrency: true, FirstCurrency: { } money }, ..])
        {
            End();
            claim.TellIfRefused();
            return;
        }
        var flight = UIManager.Instance.UIFxConfigStorage.GetCurrencyRewardConfig(money, present.Rect.WorldCenter);
        UIFxManager.Instance.GetSequence(flight with { CompleteCallback = flight.CompleteCallback + End }).Play();

        bool IsStillOpen() => IsActive && opening == openings;

        void End()
        {
            if (opening == openings) Close();
            else CurrencyManager.SyncAllCurrencyBarBalance();
        }
    }

    protected internal override void Compose()
    {
        popup = this.AddPopup("Popup", "", new(960, 840));
        popup.Body.AddRays("Rays", Colors.Reward.WithAlpha(0.5f)).Pin(At.Center, new(0, 130), new(520));
        present = popup.Body.AddPicture("Present", RewardArt.Present, 340).Pin(At.Center, new(0, 140));
        text = popup.Body.AddLabel("Text", "", Texts.Label with { Size = 34, Shrinks = false }).Dock(Edge.Bottom, 96, new(0, 0, 0, 156));
        submit = popup.Body.AddBigButton("Submit").Wide().Pin(At.Bottom);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
    }

    protected override void InitTextFields()
    {
        popup.Title = TextPresets.GetLocalization(InGameText.BIG_UPDATE);
        text.Text = TextPresets.GetLocalization(InGameText.UPDATE_REWARD_TEXT);
        submit.Text = TextPresets.GetLocalization(InGameText.GET_REWARD);
    }

    protected override void InitButtons()
    {
        openings++;
        submit.Interactable = true;
        Listen(submit.Clicks.Merge(submit.Object.GetOrAdd<ConfirmKeys>().Presses), OnSubmitClick);
    }
}
