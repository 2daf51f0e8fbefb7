using Dunetrekka.Game;
using R3;
using static Dunetrekka.Game.NoInternetWindowConfig.NoInternetWindowButtons;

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
        loading.After(1, () => loading.SetLoadingProgress(0.3f));
        loading.After(2, () => loading.SetLoadingProgress(0.6f));
        loading.After(4, () => loading.SetLoadingProgress(1));
    }

    /// <summary>Every cover comes and goes in turn.</summary>
    public static void Covers()
    {
        Stand.MakeLandscape();
        var fader = FaderController.Make(App.Scenes.Active, isLoading: false);
        Cover(FaderTypeEnum.Cloud);

        void Cover(FaderTypeEnum type) => fader.FadeOut(() => fader.After(0.3f, () => Uncover(type)), type);
        void Uncover(FaderTypeEnum type) => fader.FadeIn(() => Cover((FaderTypeEnum)(((int)type + 1) % 4)), type);
    }

    public static void Consent() => UIManager.Instance.OpenWindow(UiWindows.GDPR);

    public static void Withdrawal() => OverLandscape(UiWindows.WithdrawConsent);

    public static void NetworkTrouble() => OverLandscape(UiWindows.NoInternetWindow, new NoInternetWindowConfig
    {
        Title = InGameText.MESSAGE, Message = "The online services can't be reached. Is the cable in?|||", Buttons = Retry,
    });

    public static void FullDisk() => OverLandscape(UiWindows.NoInternetWindow, new NoInternetWindowConfig
    {
        Title = InGameText.ERROR, Message = Backend.CantSave("/home/maximilian/.local/share/Dunetrekka2"), Buttons = Retry,
    });

    public static void FatalError() => OverLandscape(UiWindows.NoInternetWindow, new NoInternetWindowConfig
    {
        Title = InGameText.ERROR, Message = "Fatal Error!\nMission l1_m7 is not known to the server.", Buttons = OKAndSupport,
    });

    public static void Update() => OverLandscape(UiWindows.PopUpUpdateGameFromStore);

    public static void ConnectionProblem()
    {
        var icon = UIConnectionProblemController.Make(Stand.MakeLandscape());
        Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => icon.ConnectionProblem()).EndWith(icon);
    }

    static void OverLandscape(UiWindows window, BaseWindowConfig? config = null)
    {
        Stand.MakeLandscape().SortingOrder = -1;
        UIManager.Instance.OpenWindow(window, config);
    }
}
