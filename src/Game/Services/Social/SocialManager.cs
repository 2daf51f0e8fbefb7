namespace Dunetrekka.Game;

/// <summary>
/// Signs the player in to the game services, and tells the online profile about it once: when the sign-in has worked and the menu
/// was opened, whichever comes last.
/// </summary>
public sealed class SocialManager : MBSingletonDD<SocialManager>
{
    bool isLoginAttempt, isLoginSuccess, isAlreadySendData, isTrySendFromMenu;

    /// <summary>None until <see cref="GameServicesSDK"/> has started; other ones for a test.</summary>
    public IGameServices? GameServices { get; set; }

    public string UserID => GameServices?.UserID ?? "";

    public string Username => GameServices?.Username ?? "";

    /// <summary>Signs in to the game services; a sign-in that fails isn't tried again.</summary>
    public void Init()
    {
        if (isLoginAttempt || GameServices is not { IsAuthenticated: false }) return;
        isLoginAttempt = true;
        GameServices.Authenticate(AuthCallback);
    }

    public void TrySendSocialDataFromMenu()
    {
        App.Log.Info($"TrySendSocialDataFromMenu _isTrySendFromMenu: {isTrySendFromMenu}");
        if (isTrySendFromMenu) return;
        isTrySendFromMenu = true;
        TrySendSocialData();
    }

    /// <summary>Tells the online profile of the player's new name, if it knows the old one.</summary>
    public void TellNewName()
    {
        if (isAlreadySendData) CoreData.BasicUserProgress?.SendSocialData(Username, UserID);
    }

    /// <summary>Lets a new profile hear of the player again.</summary>
    public void DropSendDataState() => isAlreadySendData = isTrySendFromMenu = false;

    void AuthCallback(bool isSuccess, string error)
    {
        App.Log.Info($"Social auth success: {isSuccess} | {error}");
        App.Log.Info($"{UserID}|{Username}");
        if (!isSuccess)
        {
            App.Log.Info("Authentication failed");
            return;
        }
        isLoginSuccess = true;
        App.Log.Info($"AuthCallback _isTrySendFromMenu: {isTrySendFromMenu}");
        if (isTrySendFromMenu) TrySendSocialData();
    }

    void TrySendSocialData()
    {
        App.Log.Info($"TrySendSocialData _isLoginSuccess: {isLoginSuccess}, _isAlreadySendData {isAlreadySendData}");
        if (!isLoginSuccess || isAlreadySendData || CoreData.BasicUserProgress is not { } progress) return;
        progress.SendSocialData(Username, UserID);
        isAlreadySendData = true;
    }
}
