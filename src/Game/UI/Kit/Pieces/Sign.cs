namespace Dunetrekka.Game;

/// <summary>A picture with a text on it.</summary>
public sealed class Sign(Label label) : Component
{
    public Label Label => label;

    public string Text { get => label.Text; set => label.Text = value; }
}
