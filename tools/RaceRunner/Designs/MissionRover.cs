namespace Dunetrekka.RaceRunner;

/// <summary>The plain rover that most players would build for a mission: everything stands in a row on a deck.</summary>
public static class MissionRover
{
    const float Deck = -1, Wheels = -2, Floor = 0;
    const string Wheel = "terra_wheel_basic";

    /// <summary>What players have reached when they come to a planet. Newcomers have neither turbine nor gyroscope.</summary>
    static readonly Dictionary<string, int> levels =
        new() { ["l1"] = 0, ["l2"] = 1, ["l6"] = 2, ["l7"] = 2, ["l3"] = 3, ["l4"] = 4, ["l5"] = 5 };

    /// <summary>Level of all parts on a mission, counted from 0.</summary>
    public static int LevelFor(string mission) => levels[MissionId.Planet(mission)];

    public static List<RoverDataModelElement> For(string mission)
    {
        var packages = GameMissionsManager.Instance.GetGameItemByID(mission).PartPackagesIDs;
        var cargo = packages.Select(package => package["part_".Length..]).OrderByDescending(Width).ToList();
        var length = Math.Max(3 + cargo.Sum(Width), 4);
        var rear = -length / 2f;
        List<(string Id, float X, float Y)> parts =
        [
            .. Enumerable.Range(0, length).Select(cell => ("terra_frame_1x1", rear + cell + 0.5f, Deck)),
            (Wheel, rear + 0.5f, Wheels),
            (Wheel, -rear - 0.5f, Wheels),
            ("terra_battery_basic", rear + 0.5f, Floor),
            ("terra_cockpit_basic", rear + 2, Floor + 0.5f),
        ];
        if (length > 5) parts.Add((Wheel, length % 2 == 0 ? -0.5f : 0, Wheels));
        if (LevelFor(mission) > 0)
            parts.AddRange([("terra_turbine_basic", rear - 0.5f, Deck), ("terra_gyroscope_basic", rear + 0.5f, Floor + 1)]);
        var place = rear + 3;
        foreach (var package in cargo)
        {
            parts.Add((package, place + Width(package) / 2f, package == "package_tall" ? Floor + 0.5f : Floor));
            place += Width(package);
        }
        return TestDesign.Of([.. parts]);
    }

    static int Width(string package) => package == "package_big" ? 2 : 1;
}
