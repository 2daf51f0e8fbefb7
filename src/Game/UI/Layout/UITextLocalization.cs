namespace Dunetrekka.Game;

/// <summary>Keeps one text on the label of its object, in the language that holds when it is switched on.</summary>
public sealed class UITextLocalization : Component
{
    public InGameText TextEnum
    {
        get;
        set
        {
            field = value;
            if (Object is not null) Refresh();
        }
    }

    protected override void OnEnabled() => Refresh();

    void Refresh() => Get<Label>()!.Text = TextPresets.GetLocalization(TextEnum);
}
