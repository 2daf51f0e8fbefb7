namespace Dunetrekka.Game;

/// <summary>An outfit on a pilot, with a selector for each of its pieces. A selector is off until it is given something.</summary>
public sealed class SkinVariantUI(PilotSkinnerUI skinner, SkinPartSelectorUI helmet, SkinPartSelectorUI chest, SkinPartSelectorUI pants)
    : BaseSkinPartContainerUI(skinner)
{
    const float Overlap = 1.5f;

    readonly SkinPartSelectorUI[] selectors = [helmet, chest, pants];
    Sequence? appearing;

    public SkinPartSelectorUI HelmetSelector => selectors[0];
    public SkinPartSelectorUI ChestSelector => selectors[1];
    public SkinPartSelectorUI PantsSelector => selectors[2];

    /// <summary>The selectors' entrance, for an owner who holds it back.</summary>
    public Sequence? AppearSequence => appearing;

    public SkinPartSelectorUI? GetSkinPartByDataItem(RoverPilotSkinDataItem item) => item.SkinClothes switch
    {
        SkinPartClothes.Helm => HelmetSelector,
        SkinPartClothes.Chest => ChestSelector,
        SkinPartClothes.Pants => PantsSelector,
        SkinPartClothes.None => null,
        _ => throw new ArgumentOutOfRangeException(nameof(item.SkinClothes)),
    };

    public override void SetSkinPartData(RoverPilotSkinDataItem skin)
    {
        if (GetSkinPartByDataItem(skin) is { } selector)
        {
            selector.SkinDataItem = skin;
            selector.SetState(SkinPartSelectorUI.ClothesPartState.Available);
        }
        base.SetSkinPartData(skin);
    }

    /// <summary>Shows the first piece that is missing, locked.</summary>
    public void InitDefault() =>
        selectors.FirstOrDefault(selector => !selector.Object.Active)?.SetState(SkinPartSelectorUI.ClothesPartState.Locked);

    public void ClearSequence()
    {
        appearing?.Kill();
        appearing = new Sequence().InRealTime().BoundTo(this);
    }

    /// <summary>Lets the selectors drop in, each while the one before is still on its way.</summary>
    public void SetAllItemAnimation()
    {
        if (appearing is not { IsActive: true }) ClearSequence();
        foreach (var selector in selectors) appearing!.ShiftAppend(selector.AnimationItemListAppear.Appear(), Overlap);
    }
}
