using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A crate with several currencies. It bursts open, and everything in it flies to the counters.</summary>
public sealed class FarmingBoxObst : CurrencyLootObst
{
    const float IconSize = 0.6f, LidSeconds = 0.2f, FlashSeconds = 0.1f, FadeSeconds = 0.1f;

    static readonly Vector2 lidFlight = new(-10, 10);

    readonly List<Booking> booked = [];
    SpriteRenderer box = null!, lid = null!;

    /// <summary>What is in the crate. The lower price of each currency is the number of its icons.</summary>
    public IReadOnlyList<CurrencyItem> CurrenciesToGive { get; set; } = [];

    public override void SetDefaultState()
    {
        base.SetDefaultState();
        lid.Object.LocalPosition = default;
        box.Color = lid.Color = Color.White;
        box.Effects = lid.Effects = default;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        box = AddPicture("crate#box");
        lid = AddPicture("crate#lid");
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
        Play(new Sequence()
            .Append(lid.Object.TweenLocalPosition(lidFlight, LidSeconds))
            .Append(() => booked.ForEach(item => CollectCurrencyAnimation(item, IconSize, isBurst: true)))
            .Append(Tween.Value(0f, 1f, FlashSeconds, share => box.Effects = lid.Effects = new(Flash: share)))
            .Append(box.TweenAlpha(0, FadeSeconds))
            .Join(lid.TweenAlpha(0, FadeSeconds)));
    }
}
