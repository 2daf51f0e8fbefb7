namespace Dunetrekka.Game;

/// <summary>The button of a language: a click loads the game anew in it.</summary>
public sealed class LanguageCollectionItemUI(string language, CustomButton button) : Component
{
    Image tick = null!;

    public bool IsSelected => language == TextPresets.Language;

    public void UpdateState()
    {
        button.Face = Art.Kit("button", IsSelected ? ButtonColor.Secondary : ButtonColor.Neutral);
        tick.Enabled = IsSelected;
    }

    protected override void OnCreated()
    {
        tick = button.Body.AddIcon("check").IgnoringLayout().Pin(At.Left, new(32, 4));
        button.Clicked += Choose;
    }

    void Choose()
    {
        var game = GameModeManager.Instance;
        // The choice might no longer take effect.
        if (!game.CanSet(GameModeState.TO_MAIN_MENU_WITH_LANGUAGE_CHANGE)) return;
        CoreData.BasicUserProfile!.UserLanguage = language;
        game.SetGameState(GameModeState.TO_MAIN_MENU_WITH_LANGUAGE_CHANGE);
    }
}
