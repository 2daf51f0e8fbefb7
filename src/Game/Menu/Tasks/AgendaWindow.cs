using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>The daily tasks, below the road of gifts that their medals lead along.</summary>
public sealed partial class AgendaWindow : WindowUI
{
    const float RowOverlap = 1.5f, SecondsBeforeBubbles = 0.5f, SecondsForBubble = 1;

    /// <summary>The medals that have landed.</summary>
    readonly ReactiveProperty<int> visualMedals = new();

    readonly CompositeDisposable bindings = [];
    AgendaView[] agendaViews = [];
    Sequence? appearing;
    Routine? presenting;
    bool wasPresented;

    public override TopPanel.State TopPanelState =>
        field ??= new() { ShowBackButton = true, OnBackButtonClicked = Close, WindowTitle = InGameText.AGENDA };

    /// <summary>The gifts for medals, in the order of the road.</summary>
    public IReadOnlyList<AgendaGiftView> GiftCollection { get; private set; } = [];

    static AgendasManager Tasks => CoreData.BasicUserProgress!.AgendasManager;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        var tasks = Tasks;
        Listen(Observable.FromEvent(call => tasks.Updated += call, call => tasks.Updated -= call), OnAgendaUpdated);
        giftSlider.MaxValue = tasks.MaxMedals;
        visualMedals.Value = tasks.CurrentMedals;
        Listen(visualMedals, medals =>
        {
            medalsCount.Text = TextFormatter.FormatNumber(medals);
            giftSlider.Value = medals;
        });
        OnAgendaUpdated();
        list.Scroll.StopMovement();
        list.Scroll.VerticalNormalizedPosition = 1;

        appearing?.Kill();
        appearing = new Sequence().InRealTime().BoundTo(this);
        foreach (var row in agendaViews) appearing.ShiftAppend(row.AnimationItemListAppear.Appear(), RowOverlap);
    }

    public override void Close()
    {
        appearing?.Kill(complete: true);
        presenting?.Stop();
        bindings.Clear();
        giftReward.Hide();
        CoreData.BasicUserProgress?.AgendasManager.SeeNew();
        base.Close();
    }

    public void OnAgendaUpdated()
    {
        giftSlider.MaxValue = Tasks.MaxMedals;
        totalMedals.Text = "/ " + TextFormatter.FormatNumber(Tasks.MaxMedals);
        ShowMedals(visualMedals.Value);
        bindings.Clear();
        agendaViews = CollectionInstantiator.Update(list.Rows, Tasks.Agendas,
            (AgendaView row, Agenda agenda) => row.Init(agenda, ClaimAgendaReward).AddTo(bindings));
        GiftCollection = CollectionInstantiator.Update(giftParent, Tasks.Gifts, (AgendaGiftView marker, AgendasManager.Gift gift) =>
        {
            marker.Init(gift, visualMedals, ClaimAgendaGift, giftReward).AddTo(bindings);
            marker.Object.Rect!.AnchoredPosition = new(giftParent.Width / Tasks.MaxMedals * gift.Medals, 0);
        });
        presenting?.Stop();
        presenting = StartRoutine(FitListAndPresentGifts());
    }

    public async void ClaimAgendaReward(Agenda agenda, Rect medalsStartPos, Vector2 currencyStartPos)
    {
        ClaimResult claim;
        using (UIManager.Instance.BlockScreen()) claim = await Tasks.ClaimAgendaReward(agenda.TimestampedID);
        claim.TellIfRefused();
        // The services may have counted medals for which none will fly.
        if (claim.IsRefused) ShowMedals(Tasks.CurrentMedals);
        if (!claim.IsGranted) return;

        var flights = UIManager.Instance.UIFxConfigStorage;
        Fly(flights.GetMedalsConfig(agenda.DataItem.Medals, medalsStartPos, medalsIcon, () => ShowMedals(visualMedals.Value + 1)));
        if (agenda.DataItem.Reward.FirstCurrency is { } money)
            Fly(flights.GetCurrencyRewardConfig(money, currencyStartPos) with { ParticleSize = medalsIcon.Size });

        static void Fly(UIFxSequenceConfig flight) => UIFxManager.Instance.GetSequence(flight).Play();
    }

    public async void ClaimAgendaGift(AgendasManager.Gift gift)
    {
        ClaimResult claim;
        using (UIManager.Instance.BlockScreen()) claim = await Tasks.ClaimAgendaGift(gift.Medals);
        claim.Present();
    }

    protected override void InitTextFields() => giftTitle.Text = TextPresets.GetLocalization(InGameText.DAILY_GIFT);

    /// <summary>Medals may still land after a new opening has counted them, or on a new road.</summary>
    void ShowMedals(int medals) => visualMedals.Value = Math.Min(medals, CoreData.BasicUserProgress?.AgendasManager.CurrentMedals ?? 0);

    IEnumerator<Wait> FitListAndPresentGifts()
    {
        yield return Wait.EndOfFrame;
        list.Scroll.Vertical = list.Scroll.Content!.Height > list.Scroll.ViewRect.Height;
        yield return Wait.RealSeconds(SecondsBeforeBubbles);
        if (GiftCollection.Count == 0) yield break;

        if (visualMedals.Value == 0 && !wasPresented)
            foreach (var marker in GiftCollection)
            {
                marker.ShowGiftRewardView();
                yield return Wait.RealSeconds(SecondsForBubble);
            }
        else GiftCollection[^1].ShowGiftRewardView();
        wasPresented = true;
    }
}
