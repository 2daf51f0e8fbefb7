using System.Numerics;
using Dunetrekka.Gallery;
using static Dunetrekka.Game.SkinPartSelectorUI;

namespace Dunetrekka.Game.Tests.Rewards;

public class RewardCellTests : RewardStage
{
    Canvas Page => UI.OverlayCanvas;

    [Fact]
    public void A_cell_shows_only_its_latest_reward_and_marks_what_is_new()
    {
        var cell = Page.AddRewardItem("Cell");
        (Action Set, string[] Texts)[] rewards =
        [
            (() => cell.SetReward(Winner.Cards(Nitro, 5)), ["+5", "NEW!"]),
            (() => cell.SetReward(Winner.Cards(Nitro, 3) with { ExtraValue = 2 }), ["+3"]),
            (() => cell.SetReward(new PartCardUIAdapter("part_ice_chainsaw", 1, 0, 0, true)), ["+3"]),
            (() => cell.SetReward(Skin("yeti_helm")), ["New outfit", "NEW!"]),
            (() => cell.SetReward(Winner.Planet), ["Sand", "NEW!"]),
            (() => cell.SetReward(new CurrencyUIAdapter(new(12_500, CurrencyTypes.CRYSTALS), 0)), ["12 500"]),
        ];
        foreach (var (set, texts) in rewards)
        {
            set();
            Assert.Equal(texts, Texts.Where(text => text != ""));
        }
        Assert.Equal("Unhandled type", Assert.Throws<ArgumentException>(() => cell.SetAnyReward(7)).Message);
    }

    [Fact]
    public void A_second_accrual_counts_on_from_the_first()
    {
        var money = Page.AddRewardCard("Card").Object.GetBelow<RewardCurrencyContainerUI>()!;
        money.SetCurrencyData(new CurrencyUIAdapter(new(300, CurrencyTypes.COINS), 1250));
        money.GetCurrencyAccrualAnimation(new(300, CurrencyTypes.COINS), isSavingValue: true).Complete();
        money.GetCurrencyAccrualAnimation(new(100, CurrencyTypes.COINS), isSavingValue: false).Complete();
        AssertShown("1 650");
    }

    [Fact]
    public void A_start_value_is_applied_when_its_step_starts()
    {
        var value = 7f;
        var step = new SequenceData<float>(1, 2, 1, Ease.Linear)
            .GetSequence(start => value = start, (end, seconds) => Tween.To(() => value, now => value = now, end, seconds));
        new Sequence().AppendInterval(1).Append(step);
        Run.Host.StepSeconds(0.9);
        Assert.Equal(7, value);
        Run.Host.StepSeconds(0.6);
        Assert.Equal(1.5f, value, 0.05f);
    }

    [Fact]
    public void Details_are_reused_scaled_with_their_body_part_and_lie_behind_it()
    {
        var pilot = Page.AddPilot("Pilot", 400);
        var head = pilot.GetPartTransform(SkinPartElement.Head)!;
        pilot.ApplySkin(Skin("cowboy_helm"));
        var image = head.Children[0].Get<Image>()!;
        var bee = Skin("beekeeper_helm").GetSkinPartDetailItem()[0];
        pilot.ApplySkin(Skin("beekeeper_helm"));
        Assert.Equal((2, bee.Model, bee.Offset * 2, bee.Model!.Size * 2),
            (head.Children.Count, image.Sprite, image.Rect.AnchoredPosition, image.Rect.Size));
        pilot.ApplySkin(Skin("yeti_helm"));
        Assert.False(image.Object.Active);
    }

    [Fact]
    public void An_outfit_locks_only_its_first_missing_piece_and_its_selectors_overlap_as_they_come()
    {
        var set = Page.AddSkinVariant("Yeti");
        set.SetSkinPartData(Skin("yeti_helm"));
        set.InitDefault();
        Assert.Equal(
            (ClothesPartState.Available, ClothesPartState.Locked, false),
            (set.HelmetSelector.SelectorState, set.ChestSelector.SelectorState, set.PantsSelector.Object.Active));
        set.ClearSequence();
        set.SetAllItemAnimation();
        Assert.True(Run.Host.StepUntil(() => set.ChestSelector.AnimationItemListAppear.CanvasGroup.Alpha > 0));
        Assert.InRange(set.HelmetSelector.AnimationItemListAppear.CanvasGroup.Alpha, 0.1f, 0.95f);
    }

    [Fact]
    public void A_reward_of_experience_stands_out_only_until_it_is_received()
    {
        var reward = Page.AddExpReward("Reward");
        var tile = reward.Object.GetBelow<CustomButton>()!;
        reward.IsAvailable = true;
        reward.SetRewardState();
        Run.Host.StepSeconds(0.2);
        Assert.Same(Art.Kit("tile_gold"), tile.Face);
        reward.IsReceived = true;
        Click();
        Assert.Equal((Art.Kit("tile"), Vector2.One), (tile.Face, tile.Object.LocalScale));
    }

    static RoverPilotSkinDataItem Skin(string id) => SkinsManager.Instance.GetGameItemByID(id);
}
