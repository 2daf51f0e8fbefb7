namespace Dunetrekka.Game;

/// <summary>A piece of clothing, shown on a pilot.</summary>
public class BaseSkinPartContainerUI(PilotSkinnerUI skinner) : Component
{
    public Label? SkinName { get; init; }
    public Label? Quantity { get; init; }
    public PilotSkinnerUI SkinVariantSkinner => skinner;

    public virtual void SetSkinPartData(RoverPilotSkinDataItem skin)
    {
        SkinName?.Write(TextPresets.GetLocalization(InGameText.SKIN_PART));
        Quantity?.Object.Active = false;
        skinner.ApplySkin(skin);
    }

    public Sequence GetTitleJump(float nameStartPosition, float duration) => SkinName?.SlideIn(nameStartPosition, duration) ?? new();
}
