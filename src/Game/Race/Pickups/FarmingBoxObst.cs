using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A crate with several currencies. It bursts open, and everything in it flies to the counters.</summary>
public sealed class FarmingBoxObst : CurrencyLootObst
{
    const float IconSize = 0.6f, LidSeconds = 0.5f, OpenAfter = 0.1f, FlashSeconds = 0.1f;

    static readonly Vector2 lidFlight = new(-5, 8);

    readonly List<CurrencyItem> booked = [];
    SpriteRenderer box = null!, lid = null!;
    ParticleSystem dust = null!;

    /// <summary>The lower price of each is the number of its icons.</summary>
    public IReadOnlyList<CurrencyItem> CurrenciesToGive { get; set; } = [];

    public override void SetDefaultState()
    {
        base.SetDefaultState();
        (lid.Object.LocalPosition, lid.Object.LocalRotation) = (default, 0);
        (box.Color, box.Effects) = (Color.White, default);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        box = AddPicture("crate#box");
        lid = AddPicture("crate#lid");
        dust = Object.Add(new ParticleSystem(ParticleEffects.LandingDust()));
    }

    protected override Collider MakeTrigger() => Object.Add(new BoxCollider { Offset = new(0, 0.5f) });

    protected override void OnCollect(SceneObject whoCollect)
    {
        booked.Clear();
        booked.AddRange(CurrenciesToGive.Select(OnCollectCurrency));
        base.OnCollect(whoCollect);
    }

    protected override void StartCollectAnimation()
    {
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.LootBox);
        new Sequence()
            .Append(lid.Object.TweenLocalPosition(lidFlight, LidSeconds).Eased(Ease.OutQuad))
            .Join(lid.Object.TweenRotationBy(540, LidSeconds))
            .Insert(OpenAfter, () => booked.ForEach(item => CollectCurrencyAnimation(item, IconSize, isBurst: true)))
            .Join(dust.Play)
            .Join(Tween.Value(0f, 0.8f, FlashSeconds, share => box.Effects = new(Flash: share)))
            .Join(box.TweenAlpha(0, FlashSeconds).Delayed(FlashSeconds))
            .Insert(LidSeconds, DisableView).BoundTo(this);
    }
}
