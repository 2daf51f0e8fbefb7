namespace Dunetrekka.Game;

/// <summary>One reward of a bundle, in a summary or in the preview of an offer.</summary>
public class BaseRewardItemUI(RewardFace face, FadeFromPositionAnimationUI animator, ParticleSystem legendary) : BaseRewardItemComponent(face)
{
    /// <summary>The cell's entrance, for the screen to play.</summary>
    public FadeFromPositionAnimationUI Animator => animator;

    /// <summary>The player's progress with the part that was shown last.</summary>
    public UserPart? UserPartReward { get; private set; }

    public override void SetReward(CurrencyUIAdapter currency)
    {
        base.SetReward(currency);
        Sparkle(false);
    }

    public override void SetReward(PartCardUIAdapter cards)
    {
        if (OwnedPart(cards) is not { } part) return;
        base.SetReward(cards);
        UserPartReward = part;
        Sparkle(part.RPDI.Rarity == RarityType.Legendary);
    }

    public override void SetReward(RoverPilotSkinDataItem skin)
    {
        base.SetReward(skin);
        MarkAsNew();
    }

    /// <summary>A chest has no look here: the cell stays as it is.</summary>
    public virtual void SetReward(GameChestDateItem chest) { }

    public override void SetReward(GameLocationDataItem location)
    {
        base.SetReward(location);
        MarkAsNew();
    }

    public void SetBorderVisibility(bool visible) => Face.RarityFrame.Enabled = visible;

    protected override void OnEnabled()
    {
        if (legendary.Object.Active) legendary.Play();
    }

    void MarkAsNew()
    {
        Face.NewMark?.Object.Active = true;
        Sparkle(false);
    }

    void Sparkle(bool isOn)
    {
        legendary.Object.Active = isOn;
        if (isOn) legendary.Play();
    }
}
