using Dunetrekka.Gallery;
using Dunetrekka.Game.Tests.Backend;
using Dunetrekka.LocalCloud;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Menu;

/// <summary>The daily tasks in the whole game, with its services.</summary>
public sealed class AgendaWindowTests : IDisposable
{
    const string ClaimRequest = "profile_get_agenda_slot_reward";

    readonly TestRun run = RunningGame.Start().EnterMenu();

    public AgendaWindowTests()
    {
        Host.StepSeconds(3);
        for (var i = 0; i < 5; i++) run.WinNextMission();
        run.Restart();
        run.EnterMenu();
        Host.StepSeconds(3);
    }

    HeadlessHost Host => run.Host;

    static AgendasManager Tasks => CoreData.BasicUserProgress!.AgendasManager;

    static AgendaWindow Window => (AgendaWindow)UIManager.Instance.GetWindowByType(UiWindows.DailyActivities)!;

    static int ShownMedals => int.Parse(Piece(Window, "Counter").GetBelow<Label>()!.Text);

    static string? Tooltip => App.Scenes.FindAll<TooltipUI>().SingleOrDefault()?.Object.GetBelow<Bubble>()!.Text;

    /// <summary>The amounts in it; empty when it is closed.</summary>
    static string Bubble => string.Join(' ', Window.Object.GetAllBelow<CurrencyView>().Select(cell => cell.Object.GetBelow<Label>()!.Text));

    public void Dispose() => run.Dispose();

    [Fact]
    public void Go_leads_to_the_mission_and_a_claim_whose_reply_is_lost_pays_once_and_sends_the_medals_one_by_one()
    {
        Reopen();
        var task = Tasks.Agendas[0].DataItem;
        Assert.Equal(["Go"], ButtonsOf(0));
        Click(Piece(Row(0), "Go"), times: 2);
        Host.StepSeconds(3);
        Assert.Equal((IN_MAIN_MENU, task.MissionId), (GameModeManager.Instance.State, CoreData.BasicUserProgress!.CurrentMission.ID));
        Assert.False(Tasks.Notifier.HasNew);

        Complete(0);
        Reopen();
        Assert.Equal(["Claim"], ButtonsOf(0));
        var money = CurrencyManager.GetCurrency(task.Reward.FirstCurrency!.CurrencyType);
        var expected = money.Balance.CurrentValue + task.Reward.FirstCurrency.Price;
        Host.ResultOf(LocalServices.Instance.Cloud).Faults.Add(Fault.LostReply, ClaimRequest);
        Click(Piece(Row(0), "Claim"), times: 2);
        var counts = new HashSet<int>();
        Assert.True(Host.StepUntil(() => Tasks.Agendas[0].Claimed, atMostSeconds: 30));
        for (var frame = 0; frame < 120; frame++, Host.Step()) counts.Add(ShownMedals);
        Assert.Equal((0, task.Medals), (counts.Min(), ShownMedals));
        Assert.InRange(counts.Count, task.Medals / 2, task.Medals + 1);
        Assert.Equal((expected, expected), (money.Balance.CurrentValue, money.BarBalanceItem.Price));
        Assert.Empty(ButtonsOf(0));
        Assert.Equal("New task in", Row(0).Object.GetBelow<Label>()!.Text);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_kill_before_the_answer_leaves_the_reward_or_the_open_claim(bool hasArrived)
    {
        Complete(0);
        Reopen();
        var task = Tasks.Agendas[0].DataItem;
        var (price, currency) = task.Reward.FirstCurrency!;
        var owned = CurrencyManager.BalanceOf(currency);
        var faults = Host.ResultOf(LocalServices.Instance.Cloud).Faults;
        faults.Add(hasArrived ? Fault.LostReply : Fault.LostRequest, ClaimRequest);
        Click(Piece(Row(0), "Claim"));
        Host.Step(5);
        Assert.False(Tasks.Agendas[0].Claimed);

        // Nothing reaches the services any more, as after a kill.
        faults.Outage = true;
        run.Restart();
        run.EnterMenu();
        Reopen();
        Assert.Equal(hasArrived ? [] : ["Claim"], ButtonsOf(0));
        if (!hasArrived) Click(Piece(Row(0), "Claim"));
        Host.StepSeconds(3);
        Assert.Equal((owned + price, task.Medals), (CurrencyManager.GetCurrency(currency).BarBalanceItem.Price, ShownMedals));
    }

    [Fact]
    public void Medals_that_land_after_a_new_opening_are_not_counted_again()
    {
        Complete(0);
        Reopen();
        Click(Piece(Row(0), "Claim"));
        Assert.True(Host.StepUntil(() => ShownMedals > 0));
        Assert.True(ShownMedals < Tasks.CurrentMedals);
        Window.Close();
        UIManager.Instance.OpenWindow(UiWindows.DailyActivities);
        Host.StepSeconds(3);
        Assert.Equal(Tasks.Agendas[0].DataItem.Medals, ShownMedals);
    }

    [Fact]
    public void A_full_road_asks_for_its_gifts_and_begins_anew_after_the_last()
    {
        while (Tasks.CurrentMedals < Tasks.MaxMedals)
        {
            if (Tasks.Agendas.All(slot => slot.Claimed)) NextDay();
            var place = Tasks.Agendas.Index().First(slot => !slot.Item.Claimed).Index;
            Complete(place);
            Reopen();
            Click(Piece(Row(place), "Claim"));
            Assert.True(Host.StepUntil(() => Tasks.Agendas[place].Claimed));
            Assert.Equal(Tasks.Gifts.Select(gift => !gift.IsLast && gift.Medals <= ShownMedals), Glowing());
            Host.StepSeconds(3);
        }
        Assert.Equal([true, true, true, false], Glowing());
        var pictures = Window.GiftCollection.Select(marker => Piece(Piece(marker, "Button").Rect!, "Gift")).ToList();
        Assert.True(Host.StepUntil(() => pictures[0].LocalRotation > 2));
        Assert.Equal([1, 1, 1, 0], pictures.Select(picture => MathF.Round(picture.LocalRotation / pictures[0].LocalRotation, 1)));

        NextDay();
        Complete(0);
        Reopen();
        Click(Piece(Row(0), "Claim"));
        Assert.Equal("Collect your gifts first", Tooltip);
        foreach (var marker in Window.GiftCollection)
        {
            Click(marker.Object, times: 2);
            Host.StepSeconds(1);
            Assert.True(UIManager.Instance.IsInFront(UIManager.Instance.GetWindowByType(UiWindows.RewardWindow)!));
            Host.Press(Key.Escape);
            Host.StepSeconds(1);
        }
        Assert.Equal(0, ShownMedals);
        Assert.DoesNotContain(true, Glowing());
    }

    [Theory, InlineData("Claim"), InlineData("Gift")]
    public void A_refusal_is_told_and_not_celebrated(string piece)
    {
        // The services know nothing of these.
        TaskDealer.Deal(medals: 30);
        Reopen();
        Click(piece == "Gift" ? Window.GiftCollection[0].Object : Piece(Row(0), piece));
        Host.StepSeconds(0.5);
        Assert.Equal(TextPresets.GetLocalization(InGameText.REWARD_REFUSED), Tooltip);
        Assert.Empty(App.Scenes.FindAll<UIFxParticleEntity>());
        Assert.True(UIManager.Instance.IsInFront(Window));
        Assert.Equal(Tasks.CurrentMedals, ShownMedals);
    }

    [Fact]
    public void A_new_road_shows_every_gift_once_and_clicks_open_and_close_the_bubble()
    {
        Assert.Equal(["", "150", "2", "10", "300 5"], BubblesOfAnOpening());
        Assert.Equal(["", "300 5"], BubblesOfAnOpening());
        var gifts = Window.GiftCollection;
        foreach (var (clicked, shown) in new (Component, string)[] { (gifts[0], "150"), (gifts[0], ""), (gifts[1], "2"), (Row(0), "") })
        {
            Click(clicked.Object);
            Host.Step(2);
            Assert.Equal(shown, Bubble);
        }

        IEnumerable<string> BubblesOfAnOpening()
        {
            Reopen(seconds: 0.1);
            var seen = new List<string>();
            for (var i = 0; i < 25; i++, Host.StepSeconds(0.2)) seen.Add(Bubble);
            return seen.Distinct();
        }
    }

    [Theory, InlineData(4, false), InlineData(5, true)]
    public void The_wheel_moves_only_a_list_that_has_no_room(int rows, bool moves)
    {
        TaskDealer.Tell([.. Enumerable.Range(0, rows).Select(number => $"deliver_l1_m1:{number}")]);
        Reopen();
        var before = Row(0).Object.Position;
        Click(Row(1).Object);
        App.Input.AddScroll(new(0, -1));
        Host.Step(5);
        Assert.Equal(moves, Row(0).Object.Position != before);
    }

    static SceneObject Piece(Component parent, string name) => parent.Object.Tree().First(piece => piece.Name == name);

    static AgendaView Row(int place) => Window.Object.GetAllBelow<AgendaView>().ElementAt(place);

    static IEnumerable<string> ButtonsOf(int row) => Row(row).Object.GetAllBelow<CustomButton>().Select(button => button.Object.Name);

    static IEnumerable<bool> Glowing() => Window.GiftCollection.Select(marker => Piece(marker, "Glow").Active);

    void Complete(int place)
    {
        var answer = Host.ResultOf(Game.Backend.ProfileUnlockAgendaSlot(Tasks.Agendas[place].TimestampedID))!;
        Tasks.ApplyAgendasConfig(answer.Profile.agendas_config!);
    }

    void NextDay()
    {
        Host.Wind(TimeSpan.FromDays(1));
        Assert.True(Host.StepUntil(() => !Tasks.Agendas.Any(slot => slot.Claimed)));
    }

    void Reopen(double seconds = 1)
    {
        for (var i = 0; i < 3; i++, Host.StepSeconds(0.3)) UIManager.Instance.CloseAllWindows();
        UIManager.Instance.OpenWindow(UiWindows.DailyActivities);
        Host.StepSeconds(seconds);
    }

    void Click(SceneObject piece, int times = 1)
    {
        for (var i = 0; i < times; i++) Host.Click(piece.Rect!.WorldCenter);
    }
}
