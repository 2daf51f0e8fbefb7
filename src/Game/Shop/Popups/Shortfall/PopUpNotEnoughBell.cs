using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The bells don't suffice for a turn of the wheel: offers one for crystals, or the way to the shop.</summary>
public sealed class PopUpNotEnoughBell : BasePopUpApply
{
    Label propose = null!;
    NotEnoughBellWindowConfig? windowConfig;

    protected override Vector2 Size => MessageBody.PopupSize;

    public override void SetWindowConfig(BaseWindowConfig config) => windowConfig = config as NotEnoughBellWindowConfig;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.IncorrectAction);
    }

    protected internal override void Compose()
    {
        base.Compose();
        Content.AddPicture("Bells", SpriteHelperUI.Instance.GetRewardSpriteSmallPack(CurrencyTypes.XMAS_BELL)!, 230);
        propose = Content.AddSentence("Propose", 40);
    }

    protected override void InitTextFields()
    {
        Header = TextPresets.GetLocalization(InGameText.XMAS_ROULETTE_NOT_BELLS);
        var crystals = windowConfig?.CurrencyToShow is { CurrencyType: CurrencyTypes.CRYSTALS } payment ? payment : null;
        if (crystals is null) ShowOnButton(TextPresets.GetLocalization(InGameText.TO_SHOP));
        else ShowOnButton(crystals);
        propose.Text = TextPresets.GetLocalization(
            crystals is null ? InGameText.XMAS_ROULETTE_SPIN_FOR_CRYSTALS_DESCRIPTION : InGameText.XMAS_ROULETTE_SPIN_FOR_CRYSTALS);
    }

    protected override void OnApplyClick()
    {
        Close();
        windowConfig?.OnClick(windowConfig.CurrencyToShow);
    }
}

/// <summary>What a player without bells may do instead.</summary>
public sealed class NotEnoughBellWindowConfig : BaseWindowConfig
{
    /// <summary>The other payment, as a negative amount; 0 bells when the player can't afford that either.</summary>
    public required CurrencyItem CurrencyToShow { get; init; }

    /// <summary>Gets <see cref="CurrencyToShow"/> when the player agrees.</summary>
    public required Action<CurrencyItem> OnClick { get; init; }
}
