namespace Dunetrekka.Game;

/// <summary>Can look disabled and still click: for buttons that tell why they can't be used.</summary>
public class CustomButtonWithGrayscale : CustomButton
{
    public bool IsVisualActive { get; private set; } = true;

    /// <summary>Shown only while the button is grey, such as a lock.</summary>
    public Image? ExtraGrayscale
    {
        get;
        set
        {
            field = value;
            value?.Object.Active = !IsVisualActive;
        }
    }

    protected override bool LooksDisabled => !IsVisualActive;

    public virtual void SetInteractableState(bool isInteractable)
    {
        IsVisualActive = isInteractable;
        ExtraGrayscale?.Object.Active = !isInteractable;
        Dress();
    }
}
