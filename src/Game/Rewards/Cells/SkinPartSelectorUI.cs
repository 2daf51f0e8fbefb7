using R3;

namespace Dunetrekka.Game;

/// <summary>Chooses the helmet, the chest or the pants of an outfit.</summary>
public sealed class SkinPartSelectorUI(Button select, Rect lockOverlay, Rect selectionFrame, AnimationItemListAppear appear) : Component
{
    public enum ClothesPartState
    {
        Locked = 0,
        Available = 1,
        Selected = 2,
    }

    public RoverPilotSkinDataItem? SkinDataItem { get; set; }
    public ClothesPartState SelectorState { get; private set; } = ClothesPartState.Available;
    public Observable<Unit> OnButtonClickEvent => select.Clicks;
    public AnimationItemListAppear AnimationItemListAppear => appear;

    public void SetState(ClothesPartState state)
    {
        SelectorState = state;
        if (!Enum.IsDefined(state)) return;
        appear.Object.Active = true;
        appear.Locked = lockOverlay.Object.Active = state == ClothesPartState.Locked;
        appear.SetLockedState(appear.Locked);
        selectionFrame.Object.Active = state == ClothesPartState.Selected;
    }
}
