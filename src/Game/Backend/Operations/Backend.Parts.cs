namespace Dunetrekka.Game;

public static partial class Backend
{
    /// <param name="garageID">"garage_1" is the campaign's, "garage_2" the farming rover's. Both come back.</param>
    public static async Task<ProfileRequest?> ProfileSaveRoverToGarage(string garageID, List<SubclassRoverModelElement> garage)
    {
        var construction = GetGarageJSON(garage);
        return await Ask<ProfileRequest>(id => $$"""
            mutation {
              Profile: profile_save_rover_to_garage(ID: {{id}}, garage_id: {{Text(garageID)}}, construction: {{construction}}) {
                garage_1 {{Layout}}
                garage_2 {{Layout}}
              }
            }
            """);
    }

    public static Task<ProfileRequest?> ProfileUpgradePart(string roverPartID) => Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_upgrade_part(ID: {{id}}, roverpart_id: {{Text(roverPartID)}}) {
            rover_parts { ID level count extra }
            wallet { ID count }
          }
        }
        """);

    public static Task<ProfileRequest?> ProfileOpenExtraPartProp(string roverPartID) => Ask<ProfileRequest>(id => $$"""
        mutation {
          Profile: profile_open_extra_part_prop(ID: {{id}}, roverpart_id: {{Text(roverPartID)}}) {
            rover_parts { ID level count extra }
            wallet { ID count }
          }
        }
        """);

    public static async Task ProfileChangePilotSkin(IReadOnlyDictionary<SkinPartClothes, string> pilotSkin)
    {
        var outfit = GetStringArrayJSON(pilotSkin.Values);
        await Ask<ProfileRequest>(id => $$"""
            mutation { Profile: profile_change_pilot_skin(ID: {{id}}, active_pilot_skin: {{outfit}}) { active_pilot_skin } }
            """);
    }
}
