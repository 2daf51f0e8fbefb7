using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Sells chests for keycards, five at a time, or a pack of fixed goods in the store. It is as wide as what is in them.</summary>
public sealed class PopUpBuyPack : BasePopUpOffer
{
    const int CountOfItem = PartPacksManager.PacksInPurchase;
    const float SceneWidth = 460, Gap = 16;
    const int FewestCells = 4;

    readonly List<BuyPackItem> cells = [];
    Stack row = null!;
    Image scene = null!, crate = null!;
    Label additionalText = null!, contentsTitle = null!, buyAdditional = null!;
    UIBuyOfferAnimation animation = null!;
    Sequence? reveal, flips;

    protected override Vector2 Size => new(176 + SceneWidth + Math.Max(cells.Count, FewestCells) * (BuyPackItem.Width + Gap), 820);

    bool IsIap => PartPacksManager.Instance.IsIAPPack(Config.ID);

    CurrencyItem Total => (Config.Price ?? CurrencyItem.ZeroKeycards) * CountOfItem;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        StopMotion();
        reveal = animation.GetSequence(isChest: true).OnComplete(() => flips = animation.GetCardPartsRotationSequence());
    }

    protected internal override void Compose()
    {
        base.Compose();
        scene = Content.AddImage("Scene", null).Sized(SceneWidth);
        var inside = scene.AddChild<ClipArea>("Inside").Stretch(new(5));
        var glow = inside.AddImage("Glow", PopupPieces.Glow).Pin(At.Center, new(0, -10), new(560));
        var ground = inside.AddRect("Ground").Pin(At.Bottom, new(0, 56), Vector2.Zero);
        crate = ground.AddImage("Crate", null).Pin(At.Bottom);
        var sparkles = inside.AddRect("Sparkles").Pin(At.Center).Object.Add(new ParticleSystem(new()
        {
            Sprites = [App.Assets.Sprite("effects/twinkle")], Bursts = [new(10)], Duration = 0.1f, Shape = EmitterShape.Circle(130),
            Speed = (60, 150), Size = (28, 56), Lifetime = (0.6f, 1), SizeOverLife = Curve.Smooth((0, 0), (0.3f, 1), (1, 0)),
            MovesWithObject = true, InRealTime = true,
        }));
        var details = Content.AddColumn("Details", 12, stretches: true).ShareRoom();
        additionalText = details.AddSentence("AdditionalText");
        contentsTitle = details.AddLabel("Contents", "", Texts.Label.Quiet with { Size = 30 });
        row = details.AddRow("Cells", Gap, alignment: At.Center).WithItems(BuyPackItem.AddTo);
        buyAdditional = Footer.AddLabel("Count", "", Texts.Button with { Size = 48, Wraps = false });
        ApplyButton.Object.MoveToLast();
        animation = Object.Add(new UIBuyOfferAnimation(crate, glow, sparkles, cells, ApplyButton.Object));
    }

    protected override void InitTextFields()
    {
        base.InitTextFields();
        UnwrapPack();
        buyAdditional.Text = IsIap ? "" : TextPresets.GetLocalization(InGameText.BUY_ITEM_N, CountOfItem);
        if (IsIap) UnwrapInAppPrice(Config.InAppPurchaseDataItem!);
        else ShowOnButton(Total);
    }

    protected override void OnApplyClick()
    {
        if (IsIap) Config.InAppPurchaseDataItem!.Buy(HandleRequest);
        else OnCurrencyBuyClick();
    }

    protected override void OnDisabled()
    {
        StopMotion();
        base.OnDisabled();
    }

    /// <summary>The range of coins, and for each rarity the parts of all the chest's planets.</summary>
    static IEnumerable<object> Draws(CardsDropPerLocation[] planets)
    {
        if (planets is [{ CoinsRange: (var fewest, > 0 and var most) }, ..]) yield return new CurrencyItem(fewest, most, CurrencyTypes.COINS);
        foreach (var drops in planets.SelectMany(planet => planet.Drops).GroupBy(drop => drop.Rarity).OrderBy(drops => drops.Key))
            yield return drops.First() with { PossiblePartsID = [.. drops.SelectMany(drop => drop.PossiblePartsID!)] };
    }

    void UnwrapPack()
    {
        Header = Config.Header;
        additionalText.Text = Config.AdditionalText = TextPresets.GetLocalization(InGameText.STARTER_PACK_POPUP_DESCRIPTION, CountOfItem);
        var chests = StoreChestsManager.Instance;
        var chest = chests.AllStoreChests.GetValueOrDefault(Config.ID) ?? chests.GetGameItemByID(ChestRewardUIAdapter.MediumCrateID);
        scene.Sprite = chest.ChestBackgroundSprite;
        crate.Sprite = chest.ChestSprite;
        crate.SetNativeSize();
        var planets = chest.CardsDrop;
        contentsTitle.Text = TextPresets.GetLocalization(planets.Length > 0 ? InGameText.CHEST_DRAWS : InGameText.STORECHEST_CONTAINS);
        cells.Clear();
        cells.AddRange(CollectionInstantiator.Update(
            row, FixedGoods().Concat(Draws(planets)), (BuyPackItem cell, object item) => cell.Init(item, isFixed: true)));
        Resize();
    }

    IEnumerable<object> FixedGoods() =>
    [
        .. (Config.InAppPurchaseDataItem?.GameResource.CurrencyItems ?? []).Select(money => new CurrencyItem(money.Value, money.Key)),
        .. (PartPacksManager.Instance.AllPartPacks.GetValueOrDefault(Config.ID)?.ContainsParts ?? []).Select(part => new PartCards(part, 1)),
    ];

    async void OnCurrencyBuyClick()
    {
        if (CheckFunds(Total) && await Request(Progress.GetPartPacksReward([.. Enumerable.Repeat(Config.ID, CountOfItem)])) is { } claim)
            HandleRequest(claim.Answer);
    }

    void HandleRequest(ProfileAndRewardResponse response)
    {
        Reveal(new ClaimResult(response).Rewards, ChestRewardUIAdapter.GetTypeFromID(Config.ID), Config.Header);
        if (UIManager.Instance.GetWindowByType(UiWindows.OffersProposal) is { IsActive: true } proposal) proposal.ForceClose();
    }

    void StopMotion()
    {
        reveal?.Kill();
        flips?.Kill();
    }
}
