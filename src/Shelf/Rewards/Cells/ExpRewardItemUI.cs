using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>A reward on the track of experience levels: waiting, ready to be opened, or received.</summary>
public sealed class ExpRewardItemUI(
    CustomButton open, Image background, Image arrow, Image shine, Rect receivedMark, ExpRewardAvailableAnimationUI onAvailable) : Component
{
    const float TurnSeconds = 25, SwellSeconds = 1, SwellScale = 1.2f;

    readonly CompositeDisposable whileEnabled = [];
    Sequence? main, shining;

    public required BaseCurrencyContainerUI CurrencyContainer { get; init; }
    public required PilotSkinnerUI SkinContainer { get; init; }
    public required TooltipUI Tooltip { get; init; }
    public bool IsReceived { get; set; }
    public bool IsAvailable { get; set; }

    public void SetRewardState()
    {
        Stop();
        var isReady = IsAvailable && !IsReceived;
        open.Face = Art.Kit(isReady ? "tile_gold" : "tile");
        background.Color = isReady ? Color.White : Colors.QuietText;
        arrow.Color = isReady ? Color.Black : background.Color;
        shine.Object.Active = isReady;
        receivedMark.Object.Active = IsReceived;
        if (isReady)
        {
            main = onAvailable.DOItemAvailableAnimation();
            shining = GetIdleRewardAnimation();
        }
    }

    public void OnGetRewardClick() => SetRewardState();

    public void GetExpReward() => SetRewardState();

    public Sequence GetIdleRewardAnimation() => new Sequence()
        .OnStart(() =>
        {
            shine.Object.LocalRotation = App.Random.Next(359);
            shine.Object.LocalScale = Vector2.One;
        })
        .Append(shine.Object.TweenRotationBy(360, TurnSeconds).Eased(Ease.Linear))
        .Join(shine.Object.TweenScale(SwellScale, SwellSeconds).Eased(Ease.Linear))
        .Looped(yoyo: true).BoundTo(this);

    protected override void OnEnabled()
    {
        open.Clicks.Subscribe(_ => SetRewardState()).AddTo(whileEnabled);
        Tooltip.Close();
    }

    protected override void OnDisabled()
    {
        Stop();
        whileEnabled.Clear();
    }

    void Stop()
    {
        main?.Kill(complete: true);
        shining?.Kill();
    }
}
