namespace Dunetrekka.Game;

public static partial class Backend
{
    /// <summary>Where the player heard of the game. Not worth a word to the player when it fails.</summary>
    public static async Task ProfileSendConversionData(string? conversionData)
    {
        if (string.IsNullOrEmpty(conversionData)) return;
        try
        {
            await LoadScope.Session.ResultOrNone(GraphQL.Request($$"""
                mutation { Profile: profile_appsflyer(ID: {{PlayerID}}, data: {{Json(conversionData)}}) { appsflyer } }
                """, _cb, new ProfileRequest()));
        }
        catch (Exception failure) { Logging.Logger.LogWarning("ProfileSendConversionData: " + failure.Message); }
    }

    public static Task<ProfileRequest?> ProfileSendDeviceInfo(string countryCode) => Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_device_info(ID: {{id}}, device_info: { country_code:{{LowerText(countryCode)}} }) { session_index }
        }
        """);

    /// <summary>Tells who the player is elsewhere. The answer shows the profile that is known there, if it is another one.</summary>
    public static Task<ProfileRequest?> ProfileSendSocialData(string nickname, string socialID) => Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_socialdata(ID: {{id}}, nickname: {{Text(nickname)}}, social_id: {{Text(socialID)}}) {
            can_linking
            user { social_nickname social_id }
            ttl_stars
            wallet { ...wallet_fields }
            company_missions { ...missions_fields }
            rover_parts { ...rover_parts_fields }
          }
        }
        fragment wallet_fields on SubclassCurrencyOut { ID count }
        fragment missions_fields on SubclassMissionProgressOut { ID }
        fragment rover_parts_fields on SubclassPartInfoOut { ID }
        """);

    public static Task ProfileAddTutorialStep(int step) => Ask<ProfileRequest>(id => $$"""
        mutation { Profile: profile_add_tutorial_step(ID: {{id}}, step: {{step}}) { tutorial_steps } }
        """);

    public static Task ProfileOpenHint(string hintID) => Ask<ProfileRequest>(id => $$"""
        mutation { Profile: profile_open_hint(ID: {{id}}, hint_id: {{Text(hintID)}}) { opened_hints } }
        """);

    public static Task ProfileViewHint(string hintID) => Ask<ProfileRequest>(id => $$"""
        mutation { Profile: profile_view_hint(ID: {{id}}, hint_id: {{Text(hintID)}}) { viewed_hints } }
        """);

    public static Task ProfileAddWatchedTime(string name, DateTime utcTime) => Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_add_watched_time(ID: {{id}}, name: {{Text(name)}}, time: {{Seconds(utcTime)}}) { watched_time { name time } }
        }
        """);
}
