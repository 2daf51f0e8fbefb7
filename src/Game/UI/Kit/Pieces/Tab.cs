namespace Dunetrekka.Game;

/// <summary>One of several tabs; the chosen one stands out.</summary>
public sealed class Tab(CustomButton button) : Component
{
    const float Height = 96, ChosenHeight = 100;

    public CustomButton Button => button;

    public bool IsChosen
    {
        get;
        internal set
        {
            field = value;
            button.Face = Art.Kit(value ? "tab_on" : "tab_off");
            button.TextStyle = value ? Texts.Section.Dark with { Size = 42 } : Texts.Section;
            button.Sized(height: value ? ChosenHeight : Height);
            button.Ring!.Object.Active = !value;
        }
    }
}
