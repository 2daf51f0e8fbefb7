using Dunetrekka.Contract;
using R3;
using static Dunetrekka.Game.Tests.Outside;

namespace Dunetrekka.Game.Tests;

public class PurchaseTests
{
    const string Pack = "crystals_pack_1";
    const int InPack = 80, InSecondPack = 250;

    int presented;

    static PurchaseDataItem Product => CoreData.BasicNativeStore.GetPurchaseByBaseID(Pack)!;

    static int Crystals => CurrencyManager.BalanceOf(CurrencyTypes.CRYSTALS);

    static int ShownCrystals => CurrencyManager.GetCurrency(CurrencyTypes.CRYSTALS).BarBalanceItem.Price;

    static IReadOnlyList<string> OpenPurchases => App.Files.List(ServiceFiles.Purchases);

    static bool IsInputFree => UIManager.Instance.OverlayCanvas.CatchesPointer;

    static LocalCloud.Faults CloudFaults => LocalServices.Instance.Cloud.Result.Faults;

    [Fact]
    public void A_purchase_is_given_reported_presented_and_only_then_confirmed()
    {
        using var run = RunningGame.Start().EnterMenu();
        var before = Crystals;
        var log = new List<string>();
        App.Log.Written += (_, line) => log.Add(line);
        (int, int, bool, int)? seen = null;

        Product.Buy(_ => seen = (Crystals, ShownCrystals, CoreData.BasicUserProgress!.AllInApps.Value.Contains(Product.ID), OpenPurchases.Count));
        Assert.False(IsInputFree);
        SDKManager.Instance.NativeStore!.MakeTransaction(Product.ID).Subscribe(answer => presented += answer is null ? 1 : 100);
        run.Choose("Buy");
        run.Host.StepSeconds(1);

        Assert.Equal((before + InPack, before, true, 1), seen);
        Assert.Equal((1, true, 0), (presented, IsInputFree, OpenPurchases.Count));
        var reported = Assert.Single(run.Events("IAP"));
        Assert.Equal((0.99f, before + InPack), ((float)reported["Price"]!, (int)reported["Crystals"]!));
        Assert.DoesNotContain(log, line => line.Contains("purchaseToken") || line.Contains("desync"));
    }

    [Theory]
    [InlineData(PurchaseFault.Declined, ServiceText.PURCHASE_DECLINED, 0)]
    [InlineData(PurchaseFault.EmptyReceipt, ServiceText.PURCHASE_FAILED, 0)]
    [InlineData(PurchaseFault.WrongSignature, ServiceText.PURCHASE_FAILED, 0)]
    [InlineData(PurchaseFault.Deferred, ServiceText.PURCHASE_DEFERRED, 1)]
    [InlineData(PurchaseFault.UnreadableReceipt, ServiceText.PURCHASE_RECEIPT_UNREADABLE, 1)]
    public void A_purchase_that_fails_says_why_and_what_stays_open_comes_with_the_next_start(PurchaseFault fault, ServiceText why, int open)
    {
        using var run = RunningGame.Start().EnterMenu();
        var before = Crystals;
        Faults.Purchase = fault;
        Buy(run);
        Assert.Equal((Words(why), true, before, 0, open), (Tooltip, IsInputFree, Crystals, presented, OpenPurchases.Count));

        Faults.Purchase = PurchaseFault.None;
        Buy(run);
        if (open > 0) Assert.Equal((Words(ServiceText.PURCHASE_STILL_OPEN), true), (Tooltip, IsInputFree));
        Restart(run);
        Assert.Equal((before + InPack, 1 - open, 0), (Crystals, presented, OpenPurchases.Count));
    }

    [Fact]
    public void Cancelling_says_nothing_and_a_full_disk_pays_nothing_and_names_the_folder()
    {
        using var run = RunningGame.Start().EnterMenu();
        var before = Crystals;
        Product.Buy(_ => presented++);
        run.Host.Press(Key.Escape);
        Assert.Equal(("", true), (Tooltip, IsInputFree));

        App.Files.Write(ServiceFiles.Purchases, "in the folder's place");
        Buy(run);
        Assert.Equal(("", true, before, 0), (Tooltip, IsInputFree, Crystals, presented));
        var message = UIManager.Instance.GetWindowByType(UiWindows.NoInternetWindow)!;
        Assert.Contains(message.Object.GetAllBelow<Label>(), label => label.Text == Game.Backend.CantSave(run.DataFolder));
    }

    [Theory]
    [InlineData(PurchaseStep.Ordered, 0, 0)]
    [InlineData(PurchaseStep.Paid, InPack, 1)]
    [InlineData(PurchaseStep.Credited, InPack, 1)]
    [InlineData(PurchaseStep.Confirmed, InPack, 0)]
    public void Wherever_the_process_ends_a_paid_purchase_counts_once(PurchaseStep step, int gain, int open)
    {
        using var run = RunningGame.Start().EnterMenu();
        var before = Crystals;
        Faults.EndProcessAt = step;
        Faults.EndProcess = () => App.Quit();
        Buy(run);
        Assert.Equal((true, open), (App.IsQuitting, OpenPurchases.Count));

        for (var start = 0; start < 2; start++)
        {
            Restart(run);
            Assert.Equal((before + gain, before + gain, 0, ""), (Crystals, ShownCrystals, OpenPurchases.Count, Tooltip));
        }
    }

    [Fact]
    public void What_is_delivered_twice_counts_once_and_a_pop_up_that_breaks_frees_the_input()
    {
        using var run = RunningGame.Start().EnterMenu();
        var before = Crystals;
        Faults.Purchase = PurchaseFault.DeliveredTwice;
        Product.Buy(_ => throw new InvalidOperationException("Broken"));
        run.Choose("Buy");
        run.Host.StepSeconds(1);

        Assert.Contains("Broken", Assert.Single(run.TakeErrors()));
        Assert.Equal((before + InPack, true, "", 0), (Crystals, IsInputFree, Tooltip, OpenPurchases.Count));
    }

    [Fact]
    public void An_answer_after_a_reload_is_neither_applied_nor_confirmed_and_the_prices_outlast_it()
    {
        using var run = RunningGame.Start().EnterMenu();
        var before = Crystals;
        CloudFaults.Delay = TimeSpan.FromSeconds(3);
        Buy(run);
        CloudFaults.Delay = TimeSpan.Zero;
        GameManager.Instance.ReloadGame();
        run.Host.Step();
        Assert.Equal((before, 1), (Crystals, OpenPurchases.Count));

        run.EnterMenu().Host.StepSeconds(3);
        Assert.Equal((before + InPack, 0, true, 0, "$0.99"), (Crystals, presented, IsInputFree, OpenPurchases.Count, Product.FormattedPrice));
    }

    [Theory]
    [InlineData("paid before the choice", InGameText.UPLOAD_ACCOUNT, InPack + InSecondPack)]
    [InlineData("paid after the choice", InGameText.UPLOAD_ACCOUNT, InPack + InSecondPack)]
    [InlineData("credited in the old garage", null, InPack)]
    public void What_is_open_when_consent_is_withdrawn_comes_to_the_garage_that_the_player_goes_on_with(
        string moment, InGameText? choice, int gain)
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var before = Crystals;
        if (choice is null) CloudFaults.Delay = TimeSpan.FromSeconds(3);
        else Faults.Purchase = PurchaseFault.Deferred;
        Buy(run);
        if (choice is not null) Buy(run, "crystals_pack_2");
        CloudFaults.Delay = TimeSpan.Zero;

        GameModeManager.Instance.SetGameState(GameModeState.RELOAD_GAME);
        run.Host.StepSeconds(6);
        App.Scenes.FindAll<GDPRWindow>().Single().OnPolicyAgree();
        run.WaitFor(GameModeState.WAITING_RUN);
        if (moment == "paid before the choice") DebugOptions.Current.PayDeferredPurchases();
        run.FinishFirstRace().Host.StepSeconds(2);
        var offer = App.Scenes.FindAll<RestoreProfileWindow>().Single();
        if (choice is { } text) run.Press(TextPresets.GetLocalization(text));
        else run.Host.Click(offer.Object.GetBelow<Popup>()!.CloseButton!.Object.Rect!.WorldCenter);
        run.Press(TextPresets.GetLocalization(InGameText.OK));
        run.Host.StepSeconds(5);
        if (moment == "paid after the choice") DebugOptions.Current.PayDeferredPurchases();
        run.Host.StepSeconds(1);
        Assert.Equal((before + gain, 0), (Crystals, OpenPurchases.Count));
    }

    [Fact]
    public void Late_goods_answer_no_other_pop_up_and_take_their_weekly_offer_away()
    {
        using var run = RunningGame.Start().EnterMenu();
        Restart(run, daysLater: 5);
        var offers = CoreData.BasicUserProgress!.WeeklyOfferManager!.AvailableOffers;
        var weekly = offers.Value![0];
        var before = Crystals;
        Faults.Purchase = PurchaseFault.Deferred;
        Buy(run, weekly);
        Faults.Purchase = PurchaseFault.None;

        Product.Buy(_ => presented++);
        DebugOptions.Current.PayDeferredPurchases();
        run.Host.StepSeconds(1);

        Assert.Equal((0, false), (presented, IsInputFree));
        Assert.True(Crystals > before && ShownCrystals == Crystals);
        Assert.DoesNotContain(weekly, offers.Value!);
        Restart(run);
        Assert.DoesNotContain(weekly, CoreData.BasicUserProgress!.WeeklyOfferManager!.AvailableOffers.Value!);
    }

    [Fact]
    public void Open_purchases_all_come_and_an_unreadable_one_is_set_aside()
    {
        using var run = RunningGame.Start().EnterMenu();
        var before = Crystals;
        Faults.Purchase = PurchaseFault.Deferred;
        Buy(run);
        Buy(run, "crystals_pack_2");
        App.Files.Write(ServiceFiles.Purchases + "/0.json", "{ \"OrderID\": \"0\" }");

        Restart(run);

        Assert.Equal(before + InPack + InSecondPack, Crystals);
        Assert.Equal([ServiceFiles.Purchases + "/0.json.damaged1"], OpenPurchases);
    }

    [Theory]
    [InlineData(StoreStartFault.ServicesFail, 1)]
    [InlineData(StoreStartFault.PurchasingUnavailable, 0)]
    [InlineData(StoreStartFault.NoProductsAvailable, 0)]
    [InlineData(StoreStartFault.AppNotKnown, 1)]
    public void A_store_that_didnt_start_is_started_by_the_next_try(StoreStartFault fault, int errors)
    {
        using var run = RunningGame.Start(() => Faults.StoreStart = fault).EnterMenu();
        Assert.Equal((errors, "Buy", true), (run.TakeErrors().Count, Product.FormattedPrice, Product.HasFalsePrice));

        Faults.StoreStart = StoreStartFault.None;
        Faults.SecondsToStartStore = 1.5f;
        for (var early = 0; early < 2; early++)
        {
            Buy(run);
            Assert.Equal((Words(ServiceText.STORE_NOT_READY), true, 0), (Tooltip, IsInputFree, presented));
        }
        Buy(run);
        Assert.Equal((1, "$0.99"), (presented, Product.FormattedPrice));
    }

    [Fact]
    public void A_product_that_the_store_lacks_has_no_price_and_cant_be_bought()
    {
        using var run = RunningGame.Start(() => Faults.StoreStart = StoreStartFault.FirstProductUnavailable).EnterMenu();
        Buy(run);
        Assert.Equal((false, "Buy", Words(ServiceText.PURCHASE_UNAVAILABLE), true),
            (Product.AvailToPurchase, Product.FormattedPrice, Tooltip, IsInputFree));
    }

    [Fact]
    public void The_other_store_credits_too_and_the_editors_never()
    {
        using var run = RunningGame.Start().EnterMenu();
        var before = Crystals;
        var billing = new PracticeStore();
        var answers = new List<bool>();
        _ = billing.StartServices("production");
        var other = new NativeStoreIOS(billing);
        other.LoadStoreContent();
        run.Host.Step(2);

        new NativeStoreEditor().MakeTransaction("anything").Subscribe(answer => answers.Add(answer is not null));
        var transaction = other.MakeTransaction(Product.ID);
        Assert.Null(OpenScreen);
        transaction.Subscribe(answer => answers.Add(answer is not null));
        run.Choose("Buy");
        run.Host.StepSeconds(1);

        Assert.Equal([false, true], answers);
        Assert.Equal(before + InPack, Crystals);
    }

    void Buy(TestRun run, string id = Pack)
    {
        CoreData.BasicNativeStore.GetPurchaseByBaseID(id)!.Buy(_ => presented++);
        if (OpenScreen is not null) run.Choose("Buy");
        run.Host.StepSeconds(1);
    }

    static void Restart(TestRun run, int daysLater = 0)
    {
        run.Restart(TimeSpan.FromDays(daysLater));
        run.EnterMenu().Host.StepSeconds(1);
    }
}
