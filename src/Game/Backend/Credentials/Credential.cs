namespace Dunetrekka.Game;

/// <summary>Knows who the player is to the services, and gets the credentials that requests are signed with.</summary>
public static partial class Credential
{
    static readonly PerRun<State> state = new(() => new());

    public static string UnauthenticatedUserIdKey => BackendSettings.CognitoIdentityPoolId;

    public static string AuthenticatedUserIdKey => $"{BackendSettings.CognitoIdentityPoolId}_{state.Value.UserPoolId}";

    /// <summary>Requests that start together share one fetch: the others wait for it and then find its credentials.</summary>
    public static async Task<ImmutableCredentials> GetCredentialsTask()
    {
        var own = state.Value;
        await own.Gate.WaitAsync();
        try { return await Fetch(own); }
        finally { own.Gate.Release(); }
    }

    public static void DropCredential() => state.Value = new();

    public static void ForgetUnauthenticatedUser()
    {
        Logging.Logger.LogError("Clear user auth data. ForgetUnauthenticatedUser");
        App.Preferences.Delete(UnauthenticatedUserIdKey);
        App.Preferences.Save();
    }

    public static void ForgetAuthenticatedUser()
    {
        Logging.Logger.LogError("Clear user auth data. ForgetAuthenticatedUser");
        App.Preferences.Delete(AuthenticatedUserIdKey);
        App.Preferences.Delete(state.Value.PasswordKey);
        App.Preferences.Save();
    }

    static async Task<ImmutableCredentials> Fetch(State own)
    {
        await GetConfig();
        if (!BackendSettings.IsReady) throw new Exception("Application settings not initialized");

        var login = App.Preferences.GetText(own.LoginKey);
        var password = SealedPreference.Read(own.PasswordKey);
        var hasAccount = login != "" && password != "";
        if (own.Cached is { } cached)
        {
            if (cached.isExpired) Logging.Logger.Log("Credentials expired");
            else if (cached.Authenticated && !hasAccount) Logging.Logger.Log("Clear auth credentials");
            else if (!cached.Authenticated && hasAccount) Logging.Logger.Log("Clear unauth credentials");
            else return cached;
            own.Cached = null;
        }

        var logins = hasAccount ? await LogIn(own, login, password) : null;
        var idKey = hasAccount ? AuthenticatedUserIdKey : UnauthenticatedUserIdKey;
        var id = App.Preferences.GetText(idKey);
        if (id == "") id = await CognitoGetId(logins);
        try { own.Cached = await CognitoCredentialsForIdentity(id, logins); }
        catch (CognitoResourceNotFoundException)
        {
            if (hasAccount) ForgetAuthenticatedUser();
            else ForgetUnauthenticatedUser();
            throw new BackendDesyncException("Cognito user has been deleted. Clear user identifier.");
        }
        if (own.Cached.IdentityId != App.Preferences.GetText(idKey))
        {
            App.Preferences.Set(idKey, id);
            App.Preferences.Save();
        }
        return own.Cached;
    }

    sealed class State
    {
        public readonly SemaphoreSlim Gate = new(1, 1);
        public ImmutableCredentials? Cached;
        public string UserPoolId = "", ClientId = "", ClientSecret = "", LoginKey = "", PasswordKey = "";
    }
}
