using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Where nearly every purchase, claim and prize ends; see <see cref="RewardPresenter"/>.</summary>
public sealed class UIRewardWindow : RewardStageWindow
{
    const float CrateScale = 2;
    static readonly Vector2 Ground = new(0, -330), ChestMouth = new(0, -50);

    public UIRewardWindowAnimation Animation { get; private set; } = null!;

    public override TopPanel.State TopPanelState { get; } = new() { ShowBackground = false, CurrenciesToShow = [] };

    public override void SetWindowConfig(BaseWindowConfig config) => Animation.SetConfig((RewardWindowConfig)config);

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        Animation.Play();
    }

    protected override void ComposeStage(Component stage)
    {
        var box = stage.AddRect("Box");
        var crates = new[] { ChestType.Small, ChestType.Medium, ChestType.Big, ChestType.LocationCardPack }
            .ToDictionary(type => type, type => box.AddCrate(type.ToString(), type, CrateScale));
        var item = stage.AddLargeRewardView("Reward", Backdrop.Confetti);
        var counter = stage.AddSlotSign("Counter", "cards", "").Pin(At.Center, new(520, -290));
        var summary = stage.AddRect("Summary");
        summary.Object.Active = false;
        var shine = this.AddChild<FloodOfLight>("Shine").Stretch().Colored(Colors.Text);
        shine.Source = ChestMouth;
        shine.CatchesPointer = false;

        Animation = Object.Add(new UIRewardWindowAnimation(Backdrop, Continue)
        {
            Box = box.Object.Add(new UIRewardWindowBoxAnimation(crates, box.AddRect("Ground").Pin(At.Center, Ground))),
            Item = item,
            Counter = counter.Object.Add(new UIRewardWindowItemCounterAnimation(counter.Label, counter.Object.Find("cards")!.Get<Image>()!)),
            Shine = shine.Object.Add(new UIRewardWindowFullscreenShineAnimation(shine,
                shine.Object.Add(new UIMaterialPropertyHandler(EffectValue.Glow)))),
            AllRewards = summary.Object.Add<UIRewardWindowAllRewardsAnimation>(),
        });
        Animation.AnimationCompleted += Close;
    }

    protected override void OnContinue() => Animation.OnFullscreenButtonClicked();
}
