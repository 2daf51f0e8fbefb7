using R3;
using static Dunetrekka.Game.SkinPartSelectorUI;

namespace Dunetrekka.Game;

/// <summary>A row of outfits, and a large pilot who tries on what is chosen from them.</summary>
public sealed class PilotSkinWindowGroup : BaseWindowGroup
{
    const float Overlap = 1.5f;

    static readonly (SkinPartClothes Slot, string Suffix)[] Slots =
        [(SkinPartClothes.Helm, "_helm"), (SkinPartClothes.Chest, "_chest"), (SkinPartClothes.Pants, "_pants")];

    readonly PilotSkinnerUI pilot;
    readonly ScrollList list;
    readonly CustomButton randomize;
    readonly List<SkinVariantUI> variants = [];
    readonly Dictionary<SkinPartClothes, SkinPartSelectorUI> selected = [];
    Sequence? appearing;
    int minIndex;

    PilotSkinWindowGroup(Rect page, PilotInfoWindow window)
    {
        BaseWindow = window;
        var spot = page.AddRect("Spot").Pin(At.Center, new(0, 250), new(560));
        spot.AddRays("Rays", Colors.Secondary.WithAlpha(0.4f)).Pin(At.Center, default, new(1300));
        spot.AddHalo("Halo", Colors.Secondary).Pin(At.Center, default, new(760));
        spot.AddImage("Crate", RewardArt.Named("crate")).Pin(At.Center, new(-66, -192), new(330, 150));
        pilot = spot.AddPilot("Pilot", 500).Pin(At.Center, new(0, 10));
        list = page.AddSidewaysList("Sets", 16, new(24, 0, 24, 0)).Dock(Edge.Bottom, 412, new(0, 0, 0, 168));
        randomize = page.AddButton("Randomize", ButtonColor.Secondary).WithIcon("dice").WithText("").Pin(At.BottomLeft, new(24, 36));
    }

    public PilotInfoWindow BaseWindow { get; }

    static UserProgress Progress => CoreData.BasicUserProgress!;

    public static PilotSkinWindowGroup AddTo(Component parent, PilotInfoWindow window)
    {
        var page = parent.AddRect("Clothes").Stretch();
        return page.Object.Add(new PilotSkinWindowGroup(page, window));
    }

    public override void Open()
    {
        base.Open();
        StopListening();
        randomize.Object.Active = true;
        randomize.Text = TextPresets.GetLocalization(InGameText.RANDOMIZE);
        randomize.Clicks.Subscribe(_ => RandomSkinSelect()).AddTo(OnWindowActiveSubscriber);

        List<string> sets = [.. Progress.AvailablePilotSkins.Value.Concat(SkinsManager.Instance.GetAllItemsID()).Select(SetOf).Distinct()];
        var places = CollectionInstantiator.Generate<AnimationItemListAppear>(
            list.Rows, list.Rows.TemplateOf(AddVariant), Math.Max(0, sets.Count - variants.Count));
        variants.AddRange(places.Select(place => place.Object.GetBelow<SkinVariantUI>()!));
        appearing?.Kill(complete: true);
        foreach (var variant in variants) variant.AppearSequence?.Kill(complete: true);
        for (var index = 0; index < sets.Count; index++) SetSkinPartOnList(sets[index], index);

        selected.Clear();
        pilot.TakeOffSkins();
        ReturnToDefaultSkin();
        minIndex = GetFirstIndexOfSelectedSkin(sets);
        ScrollingIntoFirstSelectedPart(sets.Count);
        AddAnimationList();
    }

    /// <summary>The page stays in sight while its window fades.</summary>
    public void StopListening() => OnWindowActiveSubscriber.Clear();

    /// <summary>A slot without a choice is left out.</summary>
    public void ApplySkin() => Progress.ChangePilotSkin(selected.ToDictionary(choice => choice.Key, choice => choice.Value.SkinDataItem!.ID));

    public void ReturnToDefaultSkin() => SelectSkinCombination(Progress.PilotSkin.Value);

    public void SelectSkinCombination(IReadOnlyDictionary<SkinPartClothes, string> skins)
    {
        foreach (var (slot, _) in Slots)
            if (skins.TryGetValue(slot, out var id)
                && variants.Select(variant => SelectorOf(variant, slot)).FirstOrDefault(one => one.SkinDataItem?.ID == id) is { } selector)
                OnSkinPartSelect(selector, slot);
    }

    public void RandomSkinSelect()
    {
        var owned = Progress.AvailablePilotSkins.Value.Select(SkinsManager.Instance.GetGameItemByID).ToLookup(skin => skin.SkinClothes);
        SelectSkinCombination(Progress.PilotSkin.Value.Keys.Where(owned.Contains)
            .ToDictionary(slot => slot, slot => owned[slot].ElementAt(App.Random.Next(owned[slot].Count())).ID));
    }

    public void OnSkinPartSelect(SkinPartSelectorUI selector, SkinPartClothes slot)
    {
        if (selector.SelectorState == ClothesPartState.Locked)
        {
            UIManager.Instance.ShowTooltip(TextPresets.GetLocalization(InGameText.LOCKED));
            return;
        }
        selected.GetValueOrDefault(slot)?.SetState(ClothesPartState.Available);
        selected[slot] = selector;
        pilot.ApplySkin(selector.SkinDataItem!);
        selector.SetState(ClothesPartState.Selected);
    }

    public void SetSkinPartOnList(string setId, int index)
    {
        var variant = variants[index];
        variant.SkinVariantSkinner.TakeOffSkins();
        foreach (var (slot, suffix) in Slots)
        {
            var selector = SelectorOf(variant, slot);
            selector.SkinDataItem = null;
            selector.Object.Active = false;
            if (!SkinsManager.Instance.TryGetGameItemByID(setId + suffix, out var skin)) variant.InitDefault();
            else
            {
                variant.SetSkinPartData(skin);
                if (!Progress.AvailablePilotSkins.Value.Contains(skin.ID)) selector.SetState(ClothesPartState.Locked);
            }
        }
        SubscribeToButtonsSelect(variant);
    }

    public void SubscribeToButtonsSelect(SkinVariantUI variant)
    {
        foreach (var (slot, _) in Slots)
        {
            var selector = SelectorOf(variant, slot);
            selector.OnButtonClickEvent.Subscribe(_ => OnSkinPartSelect(selector, slot)).AddTo(OnWindowActiveSubscriber);
        }
    }

    /// <returns>The number of sets when the pilot wears nothing of any.</returns>
    public static int GetFirstIndexOfSelectedSkin(List<string> sets) => Progress.PilotSkin.Value.Values
        .Select(skin => sets.FindIndex(skin.Contains)).Where(index => index >= 0).DefaultIfEmpty(sets.Count).Min();

    public void ScrollingIntoFirstSelectedPart(int setCount)
    {
        App.Interface.LayOutNow();
        list.Scroll.StopMovement();
        list.Scroll.HorizontalNormalizedPosition = setCount > 1 ? Math.Min(1, minIndex / (setCount - 1f)) : 0;
    }

    /// <summary>The sets come one after the other, and then their pieces. Those that are out of sight on the left take no turn.</summary>
    public void AddAnimationList()
    {
        appearing = new Sequence().InRealTime().BoundTo(this);
        foreach (var variant in variants.Where(variant => variant.Object.Rect!.WorldArea.Max.X > 0))
        {
            variant.ClearSequence();
            variant.SetAllItemAnimation();
            var pieces = variant.AppearSequence!;
            pieces.Pause();
            appearing.ShiftAppend(variant.Object.Parent!.Get<AnimationItemListAppear>()!.Appear().OnComplete(pieces.Play), Overlap);
        }
    }

    protected override void OnDisabled()
    {
        randomize.Object.Active = false;
        StopListening();
    }

    static string SetOf(string skinId) => skinId[..skinId.LastIndexOf('_')];

    static SkinPartSelectorUI SelectorOf(SkinVariantUI variant, SkinPartClothes slot) => slot switch
    {
        SkinPartClothes.Helm => variant.HelmetSelector,
        SkinPartClothes.Chest => variant.ChestSelector,
        _ => variant.PantsSelector,
    };

    static AnimationItemListAppear AddVariant(Component row)
    {
        var place = row.AddRect("Set");
        var body = place.AddSkinVariant("Outfit").Pin(At.Center).Object.Rect!;
        return place.Sized(body.Width, body.Height).Object.Add(new AnimationItemListAppear(body) { StartAnchorValue = new(160, 0) });
    }
}
