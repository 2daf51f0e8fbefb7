using Newtonsoft.Json;

namespace Dunetrekka.RaceRunner;

/// <summary>Small rovers for a purpose.</summary>
public static class TestDesign
{
    /// <param name="parts">
    /// Ids without "part_" and the places of the parts' middles; the floor is at −2.5. Parts are named "terra_frame_1x1_1" and so on.
    /// </param>
    public static List<RoverDataModelElement> Of(params (string Id, float X, float Y)[] parts) => RoverDesigns.Open(
    [
        .. parts.Select((part, index) => new SubclassRoverModelElement
        {
            ID = "part_" + part.Id,
            name = $"{part.Id}_{parts[..index].Count(other => other.Id == part.Id) + 1}",
            position = new() { x = (int)(part.X * 100), y = (int)(part.Y * 100) },
        }),
    ]);

    /// <summary>Has a use for all that a race shows: boost, nitro, a repair kit, a parcel and a bomb, and a cockpit high up.</summary>
    public static List<RoverDataModelElement> WithEveryGadget() => Of(
        ("cave_wheel_sturdy", -2.5f, -2), ("cave_wheel_sturdy", -0.5f, -2), ("cave_wheel_sturdy", 2.5f, -2),
        ("sand_frame_3x1", -1.5f, -1), ("sand_frame_3x1", 1.5f, -1),
        ("halloween_turbo_broom", -1.5f, 0), ("sand_battery_solar", 1, 0), ("package_bomb", 2.5f, 0),
        ("nitro", -2.5f, 1), ("repair_kit", -1.5f, 1), ("package_small", -0.5f, 1), ("terra_cockpit_basic", 1, 1.5f));

    /// <summary>A design as the garage keeps it, from any file.</summary>
    public static List<RoverDataModelElement> Read(string file) =>
        RoverDesigns.Open(JsonConvert.DeserializeObject<List<SubclassRoverModelElement>>(File.ReadAllText(file))!);
}
