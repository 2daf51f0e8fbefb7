using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

public static partial class Credential
{
    const string UserPoolTarget = "AWSCognitoIdentityProviderService.";

    public static void CognitoUserPoolSet(string pool_id, string client_id, string client_secret, string login_key, string password_key)
    {
        var own = state.Value;
        own.UserPoolId = pool_id;
        own.ClientId = client_id;
        own.ClientSecret = client_secret;
        own.LoginKey = login_key;
        own.PasswordKey = password_key;
    }

    static async Task<IReadOnlyDictionary<string, string>> LogIn(State own, string login, string password)
    {
        if (own.UserPoolId == "" || own.ClientId == "" || own.ClientSecret == "")
            throw new Exception("Error: CognitoUserPool settings are not set");
        Logging.Logger.Log("CognitoPool auth starts");
        try
        {
            var srp = await App.Work.Run(() => new SRP(login, password, own.UserPoolId, own.ClientId, own.ClientSecret));
            return await CognitoUserPoolInitiateAuth(srp);
        }
        catch (CognitoNotAuthorizedException error)
        {
            ForgetAuthenticatedUser();
            throw new BackendDesyncException(error.Message);
        }
    }

    /// <summary>Proves the password without sending it. The result is what the identity service takes as a login.</summary>
    static async Task<IReadOnlyDictionary<string, string>> CognitoUserPoolInitiateAuth(SRP srp)
    {
        var start = srp.get_auth_params();
        var shown = JObject.FromObject(start);
        shown["AuthParameters"]!["SECRET_HASH"] = Secrets.Hidden;
        Logging.Logger.Log(shown.ToString(Formatting.None));

        var reply = await AskUserPool("InitiateAuth", JsonConvert.SerializeObject(start));
        Logging.Logger.Log("#InitiateAuth: " + reply);
        var challenge = JObject.Parse(reply);
        var name = TextOf(challenge, "ChallengeName");
        if (name != "PASSWORD_VERIFIER")
        {
            ForgetAuthenticatedUser();
            throw new Exception($"Cognito login failed (ChallengeName={name}). Please contact the administrator.");
        }

        var parameters = challenge["ChallengeParameters"] as JObject ?? [];
        var answer = await App.Work.Run(() => srp.process_challenge(
            TextOf(parameters, "USER_ID_FOR_SRP"), TextOf(parameters, "SALT"),
            TextOf(parameters, "SRP_B"), TextOf(parameters, "SECRET_BLOCK")));
        var tokens = JObject.Parse(await CognitoUserPoolPasswordVerifier(JsonConvert.SerializeObject(answer)));
        var provider = $"{new Uri(BackendSettings.Services.UserPoolService).Host}/{srp.pool_id}";
        var token = tokens.SelectToken("AuthenticationResult.IdToken", errorWhenNoMatch: true);
        return new Dictionary<string, string> { [provider] = (string)token! };
    }

    static Task<string> CognitoUserPoolPasswordVerifier(string password_verifier_answer) =>
        AskUserPool("RespondToAuthChallenge", password_verifier_answer);

    static Task<string> AskUserPool(string operation, string body) =>
        CredentialsWebRequestHandler(Request(BackendSettings.Services.UserPoolService, UserPoolTarget + operation, body));
}
