namespace Dunetrekka.Game;

/// <summary>One coin, which is a bell at Christmas.</summary>
public sealed class CoinLootObst : CurrencyLootObst
{
    const float Size = 0.64f, Reach = 0.36f;

    static readonly CurrencyItem coin = new(1, 1, CurrencyTypes.COINS);

    Booking booked;

    public CoinLootObst() : base(IsBell ? "bell" : "coin")
    {
        if (IsBell) CollectAudioEffect = AudioClipsEnum.BellCollectStart;
    }

    static bool IsBell => TrackController.Instance.Biome.PaysInBells();

    protected override Collider MakeTrigger() => Object.Add(new CircleCollider { Radius = Reach });

    protected override void OnCollect(SceneObject whoCollect)
    {
        booked = OnCollectCurrency(coin);
        base.OnCollect(whoCollect);
    }

    protected override void StartCollectAnimation()
    {
        CollectCurrencyAnimation(booked, Size, isBurst: false);
        DisableView();
    }
}
