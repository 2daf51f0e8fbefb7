namespace Dunetrekka.Game;

public static partial class Backend
{
    /// <summary>Finds the services. Comes before the login; its failures are the caller's.</summary>
    public static Task<string> LoadConfig()
    {
        BackendSettings.InitConfigUrl(BackendSettings.Services.StorageBucket + "config/v14-prod.json");
        return GraphQL.GetConfig();
    }

    /// <summary>Brings nearly the whole profile.</summary>
    public static Task<ProfileRequest?> Login()
    {
        var services = BackendSettings.Services;
        BackendSettings.InitModeratorCognitoUserPool(
            services.UserPoolId, services.UserPoolClientId, services.UserPoolClientSecret, "QuorvaleLogin", "QuorvalePass");
        return Reported(async () =>
        {
            try { return await GraphQL.Request(LoginText(), _cb, new ProfileRequest(), mustBeWhole: true); }
            catch (BackendInvalidSignatureExceptionTime failure)
            {
                throw new Exception("The time is incorrect. Please go to settings on your device and set the correct time.", failure);
            }
        });
    }

    /// <param name="linking">The old profile is the one that has this social id; the new one stays.</param>
    public static Task<ProfileRequest?> MakeLinkingProfile(string socialID, GameLinkingStates linking) => Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_link_account(ID: {{id}}, social_id: {{Text(socialID)}}, linking: {{(int)linking}}) { ID can_linking }
        }
        """);

    static string LoginText() => $$"""
        mutation {
          Profile: profile_login(
            Device: {{Text(App.Device.Id)}}, Version: {{Text(GameVersion.Name)}}, Api: {{Text(BackendSettings.AppSyncIdForAnalytics)}}
          ) {
            ID
            session_index
            int_app_version
            timestamp
            prev_timestamp
            installtime
            company_mission_selected
            ad_counter
            ttl_stars
            active_pilot_skin
            available_pilot_skins
            tutorial_steps
            inapps
            opened_stars_rewards
            opened_stars_prem_rewards
            active_events
            opened_pack_history
            seemed_parts
            opened_update_rewards
            opened_hints
            viewed_hints
            update_time { ...update_time_fields }
            wallet { ...wallet_fields }
            garage_1 { ...garages_fields }
            garage_2 { ...garages_fields }
            company_missions { ...missions_fields }
            rover_parts { ...rover_parts_fields }
            part_cards { ...part_cards_fields }
            available_part_packs { ...part_packs_fields }
            watched_time { name time }
          }
        }
        fragment update_time_fields on SubclassUpdateTimeOut { version time }
        fragment part_packs_fields on SubclassPartPacksOut { ID complete_time }
        fragment wallet_fields on SubclassCurrencyOut { ID count }
        fragment garages_fields on SubclassRoverModelElementOut { ID name position { ...position_fields } rotation }
        fragment missions_fields on SubclassMissionProgressOut {
          ID
          completed
          stars
          total_time
          total_mileage
          total_coins
          record_position { ...position_fields }
          last_positions { ...position_fields }
          best_times
        }
        fragment rover_parts_fields on SubclassPartInfoOut { ID level count extra }
        fragment part_cards_fields on SubclassCardInfoOut { ID count }
        fragment position_fields on SubclassPositionOut { x y }
        """;
}
