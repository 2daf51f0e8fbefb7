namespace Dunetrekka.Game;

/// <summary>A row with a label and its value.</summary>
public class FinishPropertyContainerUI(Label caption, Label? valueText) : Component
{
    public Label? UiTextValue => valueText;

    public FadeFromPositionAnimationUI Animator => Get<FadeFromPositionAnimationUI>()!;

    /// <param name="value">Without one the last value stays.</param>
    public void SetData(string label, string? value)
    {
        caption.Text = label;
        if (value is not null) valueText?.Text = value;
    }
}
