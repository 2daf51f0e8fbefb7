using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Money of a reward, with a line in which the player's own counts up.</summary>
/// <param name="line">Holds <paramref name="caption"/> and <paramref name="balance"/>, and rests at the height 0.</param>
public sealed class RewardCurrencyContainerUI(
    Image picture, Label quantity, Label name, Rect line, Label caption, TextFieldAnimationUI balance)
    : BaseCurrencyContainerUI(picture, quantity)
{
    const float BumpSeconds = 0.0833f;
    const int Bumps = 3;
    static readonly Vector2 BumpScale = new(1.04f, 1.03f);

    CurrencyItem beforeIncrement = CurrencyItem.ZeroCoins;

    /// <summary>What the line says before the balance.</summary>
    public Label CurrnencyName => caption;

    public Rect CurrencyContainer => line;

    Group LineGroup => line.Object.GetOrAdd<Group>();

    public override void SetCurrencyData(CurrencyUIAdapter adapter)
    {
        var type = adapter.CurrencyData.CurrencyType;
        SetBalance(new(adapter.ValueBeforeAdding, type));
        name.Text = TextPresets.GetLocalization(type.ToString());
        name.Color = SpriteHelperUi.GetCurrencyColor(type);
        caption.Text = TextPresets.GetLocalization(InGameText.REWARD_YOUR_CURRENCY, name.Text);
        base.SetCurrencyData(adapter);
    }

    /// <summary>What the next accrual counts up from.</summary>
    public void SetBalance(CurrencyItem owned)
    {
        beforeIncrement = owned;
        balance.SetText(owned.ToString());
    }

    public Sequence GetCurrencyJump(float startPosition, float duration)
    {
        line.Object.Active = false;
        LineGroup.Alpha = 0;
        return new Sequence()
            .Append(() =>
            {
                line.Object.Active = true;
                line.AnchoredPosition = new(0, startPosition);
            })
            .Append(line.TweenAnchoredY(0, duration))
            .Join(LineGroup.TweenAlpha(1, duration));
    }

    public Sequence GetCurrencyFieldJump(float nameStartPosition, float duration) => name.SlideIn(nameStartPosition, duration);

    public Sequence GetCurrencyQuantityJump(Curve curve, float duration) => Quantity.PopUp(curve, duration);

    /// <param name="isSavingValue">A later accrual counts on from where this one ends.</param>
    public Sequence GetCurrencyAccrualAnimation(CurrencyItem addingCurrency, bool isSavingValue)
    {
        var before = beforeIncrement;
        var added = addingCurrency.Price;
        var after = new CurrencyItem(before.Price + added, before.CurrencyType);
        var accrual = new Sequence()
            .Append(() => line.Object.Active = true)
            .Append(line.Object.TweenScale(BumpScale, BumpSeconds).Looped(2 * Bumps, yoyo: true))
            .Join(balance.AnimateText(before.GetFormattedType() + "{0}", added, [before.Price]).OnComplete(() => balance.SetText($"{after}")))
            .Join(balance.PlayAnimateTextAudio(added));
        return isSavingValue ? accrual.Append(() => beforeIncrement = after) : accrual;
    }
}
