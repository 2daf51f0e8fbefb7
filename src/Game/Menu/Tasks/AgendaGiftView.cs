using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>A gift on the road of medals. It glows and wiggles when it can be opened, and else tells what is in it.</summary>
public sealed class AgendaGiftView : Component
{
    public const float CLAIMED_SCALE = 1.3f;

    const float GrowSeconds = 0.5f, WigglePause = 2, SwingSeconds = 0.1f, SwingAngle = 5, BubbleHeightShare = 0.85f, HoverGrowth = 1.08f;
    const int Swings = 5;

    static readonly (float Scale, Color Color) SmallGlow = (2, Color.Hex("#084CFF")), BigGlow = (4, Color.Hex("#FF3300"));

    readonly CustomButton button;
    readonly Image glow, giftImage, checkMark;
    readonly Label threshold;
    Tween? wiggle, growth;

    AgendaGiftView(Rect marker)
    {
        glow = marker.AddHalo("Glow", Color.White).Pin(At.Center, default, new(100));
        button = marker.AddPushButton<CustomButton>("Button", Art.Kit("halo"), ring: null).Stretch();
        button.Body.Get<Image>()!.Enabled = false;
        giftImage = button.AddImage("Gift", AgendaArt.SmallGift).IgnoringLayout().Pin(At.Center);
        giftImage.CatchesPointer = true;
        button.IsLit().Subscribe(isLit => giftImage.Object.LocalScale = new(isLit ? HoverGrowth : 1));
        threshold = marker.AddLabel("Medals", "", Texts.Section with { Size = 30, Wraps = false }).Pin(At.Center, new(0, -76), new(100, 36));
        checkMark = marker.AddIcon("check", 60).Pin(At.Center, new(34, -24));
    }

    public AgendasManager.Gift? Model { get; private set; }

    public AgendaGiftRewardView? AgendaGiftRewardView { get; private set; }

    public static AgendaGiftView AddTo(Component parent)
    {
        var marker = parent.AddRect("Gift");
        marker.Set(At.Left, At.Left, At.Center, default, new(112));
        return marker.Object.Add(new AgendaGiftView(marker));
    }

    public IDisposable Init(AgendasManager.Gift gift, Observable<int> medals, Action<AgendasManager.Gift> claimAction, AgendaGiftRewardView rewardView)
    {
        Model = gift;
        AgendaGiftRewardView = rewardView;
        checkMark.Object.Active = gift.Claimed;
        threshold.Text = TextFormatter.FormatNumber(gift.Medals);
        var (picture, light) = gift.IsLast ? (AgendaArt.BigGift, BigGlow) : (AgendaArt.SmallGift, SmallGlow);
        giftImage.Sized(picture.Size.X, picture.Size.Y).Sprite = picture;
        giftImage.Effects = new(Grey: gift.Claimed ? 0.7f : 0);
        glow.Object.LocalScale = new(light.Scale);
        glow.Color = light.Color;

        bool? canClaim = null;
        return Disposable.Combine(
            medals.Select(count => gift.CanClaimByDesign && count >= gift.Medals).DistinctUntilChanged().Subscribe(Show),
            button.Clicks.Subscribe(_ =>
            {
                if (canClaim == true && !gift.Claimed) claimAction(gift);
                else ShowGiftRewardView();
            }),
            Disposable.Create(HoldStill));

        void Show(bool isClaimable)
        {
            HoldStill();
            if (canClaim is null) Object.LocalScale = new(gift.Claimed || isClaimable ? CLAIMED_SCALE : 1);
            else if (isClaimable) growth = Object.TweenScale(CLAIMED_SCALE, GrowSeconds).Eased(Ease.OutElastic).InRealTime();
            canClaim = glow.Object.Active = isClaimable;
            if (isClaimable) Wiggle();
        }
    }

    public void ShowGiftRewardView()
    {
        if (Model is null) return;
        var rise = giftImage.Rect.Height * (1 - giftImage.Rect.Pivot.Y) * Object.Scale.Y * BubbleHeightShare;
        AgendaGiftRewardView?.Show(Model.Reward, giftImage.Object.Position + new Vector2(0, rise));
    }

    /// <summary>All gifts take their beat from the same clock.</summary>
    void Wiggle()
    {
        var swings = new Sequence().AppendInterval(WigglePause).Append(Swing(SwingAngle, Ease.InBack));
        for (var i = 0; i < Swings; i++) swings.Append(Swing(i % 2 == 0 ? -SwingAngle : SwingAngle, Ease.InOutCubic));
        wiggle = swings.Append(Swing(0, Ease.OutBack)).Looped().InRealTime().BoundTo(this);
        wiggle.GoTo((float)App.Time.RealNow);

        Tween Swing(float angle, Ease ease) => giftImage.Object.TweenLocalRotation(angle, SwingSeconds).Eased(ease);
    }

    void HoldStill()
    {
        growth?.Kill();
        wiggle?.Kill();
        giftImage.Object.LocalRotation = 0;
    }
}
