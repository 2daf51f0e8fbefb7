using R3;

namespace Dunetrekka.Game;

/// <summary>A tile of the shop: a name, a picture and a button with the price. Added with <see cref="ShopPieces.AddTile"/>.</summary>
public abstract class ShopItemUI : Component
{
    public event Action? BuyButtonClicked;

    /// <summary>Presses of the buy button.</summary>
    public Observable<Unit> BuyClicks => Observable.FromEvent(heard => BuyButtonClicked += heard, heard => BuyButtonClicked -= heard);

    public AnimatedButtonWithGrayscale UiButtonBuy { get; private set; } = null!;

    public Label UiTextProductPrice { get; private set; } = null!;

    /// <summary>What the tile listens to for all of its life.</summary>
    protected CompositeDisposable OnActiveSubscriber { get; } = [];

    /// <summary>Builds the tile, once and while it is switched off.</summary>
    protected internal abstract void Compose();

    protected virtual void UnwrapProductData() { }

    protected virtual void OnBuyClick() => BuyButtonClicked?.Invoke();

    protected override void OnDestroyed() => OnActiveSubscriber.Clear();

    /// <summary>The frame of the tiles that stand in two rows.</summary>
    protected (Label Name, Rect Ground) ComposeSmall(LightColor light)
    {
        const float Overlap = 10;
        var body = this.Sized(ShopPieces.SmallTile.X, ShopPieces.SmallTile.Y)
            .AddColumn("Body", -Overlap, new(16, 6, 16, 16), stretches: true).OnTile().Stretch();
        var name = body.AddLabel("Name", "", Texts.Section with { Size = 34, Wraps = false }).Sized(height: 70);
        var ground = body.AddRect("Picture").OnLight(light).Grow();
        SellWith(body.AddButton("Buy", ButtonColor.Secondary).Sized(height: 88), ground);
        return (name, ground);
    }

    /// <param name="picture">A click on it counts as one on the button.</param>
    protected void SellWith(AnimatedButtonWithGrayscale button, Component picture)
    {
        UiButtonBuy = button;
        UiTextProductPrice = button.AddText("");
        picture.AlsoClicks(button);
        button.Clicks.Where(_ => Object.GetAbove<WindowUI>() is not { IsActive: false }).Subscribe(_ => OnBuyClick()).AddTo(OnActiveSubscriber);
    }
}
