using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>What hides the screen while something else is being made ready.</summary>
static class CoverExhibits
{
    public static void Loading()
    {
        var loading = FaderController.Make(App.Scenes.Active, isLoading: true).LoadingScreen;
        loading.SetLoadingText("Loading user progress");
        loading.SetUserIdText("User:7f3a-2c81");
        loading.EnableHelpButton();
        loading.SetLoadingProgress(0.6f);
    }
}
