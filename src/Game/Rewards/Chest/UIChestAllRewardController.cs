using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>All that a chest gave, card after card with a rising sound.</summary>
/// <param name="cards">Holds the <see cref="BaseRewardItemUI"/>.</param>
public sealed class UIChestAllRewardController(BaseWindowElementAnimationUI header, Rect cards) : BaseWindowElementAnimationUI
{
    const float RewardItemDelay = 0.1f;
    static readonly Vector2 Room = new(1800, 680);

    BaseRewardItemUI[] views = [];
    Sequence? sequence;

    public bool IsAnimatingHeader { get; init; } = true;

    /// <summary>Which of the four sounds an entry has: they rise in thirds, and the last entry has the highest.</summary>
    public static int[] SoundIndices(int entries)
    {
        if (entries < 1) return [];
        var (third, rest) = Math.DivRem(entries - 1, 3);
        return [.. Enumerable.Range(0, 3).SelectMany(sound => Enumerable.Repeat(sound, third + (sound < rest ? 1 : 0))), 3];
    }

    public void SetRewardItems(BaseRewardUIAdapter[]? config)
    {
        if (config is not { Length: > 0 }) return;
        views = CollectionInstantiator.Update(cards, EntriesOf(config), (BaseRewardItemUI view, object entry) => view.SetAnyReward(entry));
        CardSpread.Arrange(cards, views, Room);
    }

    /// <summary>The first call begins the list, one during it finishes it, and the one after its end gives false.</summary>
    public bool TryPlayRewards(Action? onComplete = null)
    {
        if (sequence is null)
        {
            sequence = GetAnimationSequence().Append(() => onComplete?.Invoke()).InRealTime();
            return true;
        }
        if (sequence.Interrupt()) return true;
        sequence = null;
        return false;
    }

    public override Sequence GetAnimationSequence()
    {
        var list = NewSequence();
        if (IsAnimatingHeader)
        {
            header.SetInitialValues();
            list.Append(header.GetAnimationSequence() ?? new());
        }
        var start = list.Duration;
        list.AppendInterval(RewardItemDelay);
        foreach (var (index, (view, sound)) in views.Zip(SoundIndices(views.Length)).Index())
        {
            view.Animator.SetInitialValues();
            view.Animator.Container.AnchoredPosition = default;
            list.Insert(start + RewardItemDelay * index, () =>
                    AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.AddRewardCard,
                        new() { ClipListIndex = sound }))
                .Join(view.Animator.GetAnimationSequence());
        }
        return list;
    }

    protected override void OnDisabled() => RoverTweenExtensions.KillAndNull(ref sequence);

    /// <summary>Money, the rarest first and with the coins for spare cards; then parts, clothes and planets.</summary>
    static object[] EntriesOf(BaseRewardUIAdapter[] chests)
    {
        var all = new ChestRewardUIAdapter(ChestType.AsIs);
        all.CurrencyRewards.AddRange(chests.SelectMany(chest => chest.CurrencyRewards));
        all.PartRewards.AddRange(chests.SelectMany(chest => chest.PartRewards));
        var merged = all.GetAllRewards(isSquashed: true);
        var parts = RoverPartsManager.Instance;
        var spareCoins = all.PartRewards.Sum(cards =>
            parts.GetCompensationOverParts(parts.GetGameItemByID(cards.ID).Rarity, cards.ExtraValue).Price);
        return
        [
            .. merged.OfType<CurrencyUIAdapter>().OrderByDescending(money => money.CurrencyData.CurrencyType).Select(WithSpareCoins),
            .. merged.OfType<PartCardUIAdapter>(),
            .. chests.SelectMany(chest => chest.SkinsInfo).Select(skin => skin.DataItem),
            .. chests.SelectMany(chest => chest.LocationInfo).Select(planet => GameLocationsManager.Instance.GetGameItemByID(planet.ID)),
        ];

        CurrencyUIAdapter WithSpareCoins(CurrencyUIAdapter money) => money.CurrencyData is (var amount, CurrencyTypes.COINS)
            ? money with { CurrencyData = new(amount + spareCoins, CurrencyTypes.COINS) }
            : money;
    }
}
