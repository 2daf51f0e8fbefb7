using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>A pickup with currencies, whose icons fly to the counters above.</summary>
public class CurrencyLootObst : LootObst
{
    readonly Subject<CurrencyItem> collected = new();
    SpriteRenderer? coinUnderlay;

    public CurrencyLootObst(string? picture = null) : base(picture) => CollectAudioEffect = AudioClipsEnum.CoinCollectStart;

    /// <summary>The picture of a glow under it, if it has one.</summary>
    public string? Underlay { get; init; }

    public Color DefaultUnderlayColor { get; init; } = Color.White;

    public override Type ClassType => typeof(CurrencyLootObst);

    /// <summary>What it gives, whenever it is taken.</summary>
    public Observable<CurrencyItem> Collected => collected;

    /// <summary>The pickup's number on an endless track.</summary>
    public int Index { get; set; }

    public override void SetDefaultState()
    {
        coinUnderlay?.Color = DefaultUnderlayColor;
        base.SetDefaultState();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Underlay is null) return;
        coinUnderlay = KeepBright(VisualModel.AddWorldPicture(Underlay, DrawOrder.Objects, order: -1));
        coinUnderlay.Color = DefaultUnderlayColor;
    }

    protected Booking OnCollectCurrency(CurrencyItem item)
    {
        var booked = GameModeManager.Instance.ActiveGameMode.OnGetCurrencyLoot(item);
        collected.OnNext(item);
        return new(booked, UIFxConfigStorage.GetIncrements(booked, booked.LowerPrice));
    }

    /// <param name="size">Of an icon at the start, in metres.</param>
    /// <param name="isBurst">Whether the icons scatter first.</param>
    protected void CollectCurrencyAnimation(Booking booking, float size, bool isBurst)
    {
        var (item, increments) = booking;
        var ui = UIManager.Instance;
        var camera = CameraManager.MainCamera;
        var place = camera.WorldToScreen(VisualModel.Position);
        var pixels = camera.WorldToScreen(VisualModel.Position + new Vector2(size, 0)).X - place.X;
        var flight = ui.UIFxConfigStorage.GetRaceCurrencyConfig(
            place, item.LowerPrice, ui.TopPanel.GetCurrencySlotPosition(item.CurrencyType), isBurst,
            new(pixels / ui.OverlayCanvas.ScaleFactor), increments);
        UIFxManager.Instance.GetSequence(flight).Play();
    }

    /// <summary>What the player got, and what its icons add to the counter.</summary>
    protected readonly record struct Booking(CurrencyItem Item, Action[] Increments);
}
