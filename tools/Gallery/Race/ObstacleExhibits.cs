using Dunetrekka.Game;
using static Dunetrekka.Gallery.CourseExhibit;

namespace Dunetrekka.Gallery;

/// <summary>What falls, breaks and is pushed, each with a rover that meets it.</summary>
static class ObstacleExhibits
{
    public static ExhibitGroup Group { get; } = new("Obstacles",
    [
        new("bridges", () => Bridge("l1_m1", SlabKind.Wood, """ "kind": "pool", "depth": 3, "fluid": "swamp" """), 5),
        new("bridges:stone", () => Bridge("l7_m1", SlabKind.Stone, """ "kind": "gap" """), 5),
        new("bridges:floe", () => Bridge("l3_m1", SlabKind.Floe, """ "kind": "pool", "depth": 4, "fluid": "water" """), 5),
        new("bridges:biscuit", () => Bridge("l6_m1", SlabKind.Biscuit, """ "kind": "gap", "rise": 3 """), 5),
        new("stones", () => Stones("l4_m1"), 6),
        new("stones:sand", () => Stones("l2_m1"), 6),
        new("walls", () => Show("l3_m1", new() { Design = "icebreaker" }, """
            { "kind": "level", "length": 50, "things": [
              { "kind": "iceWall", "at": 4, "health": 50 }, { "kind": "iceWall", "at": 12, "health": 400, "count": 2 },
              { "kind": "iceWall", "at": 24, "health": 200, "height": 4.5 }] }
            """), 7.5f),
        new("pumpkins", () => Show("l7_m1", new() { Speed = 15 }, """
            { "kind": "level", "length": 24, "things": [{ "kind": "pumpkins", "at": 3 }, { "kind": "pumpkins", "at": 12, "rows": [2, 1] }] },
            { "kind": "slope", "length": 26, "rise": 3, "things": [
              { "kind": "pumpkins", "at": 12, "roll": true, "rows": [3], "spacing": 2, "release": 14 }] }
            """), 6),
        new("pushables", () => Pushables("l1_m1", """ "what": "log", "rows": [3, 2, 1], "release": 9 """), 4),
        new("pushables:gifts", () => Pushables("l6_m1", """ "what": "gift", "rows": [4, 3, 2, 1] """), 5),
        new("pushables:rubble", () => Pushables("l2_m1", """ "what": "boulder", "size": 0.7, "rows": [6], "spacing": 1 """), 5),
        new("pushables:cart", () => Pushables("l4_m1", """ "what": "cart" """), 5),
        new("pushables:puffballs", () => Pushables("l5_m1", """ "what": "puffball", "rows": [7, 6] """), 5),
        new("pushables:ice", () => Pushables("l3_m1", """ "what": "iceBlock" """), 5),
        new("signs", () => Show("l1_m1", new() { Speed = 12 }, $$"""
            { "kind": "level", "length": 50, "things": [{{string.Join(", ", Enum.GetNames<Warning>().Select(
                (sign, i) => $$"""{ "kind": "sign", "at": {{1 + i * 1.5f}}, "warns": "{{sign}}" }"""))}}] }
            """), 6),
    ]);

    static void Bridge(string mission, SlabKind slabs, string below) => Show(mission, new() { Speed = 30 }, $$"""
        { "kind": "level", "length": 8, "things": [{ "kind": "sign", "at": 3, "warns": "brittle" }] },
        { {{below}}, "length": 15, "things": [{ "kind": "bridge", "slabs": "{{slabs}}" }] },
        { "kind": "level", "length": 27 }
        """);

    static void Stones(string mission) => Show(mission, new() { Speed = 12 }, """
        { "kind": "level", "length": 50, "things": [
          { "kind": "sign", "warns": "stones" }, { "kind": "ceiling", "at": 4, "length": 30, "height": 5.5 },
          { "kind": "stones", "at": 10, "height": 5.5 }, { "kind": "stones", "at": 22, "height": 5.5 }] }
        """);

    static void Pushables(string mission, string heap) => Show(mission, new() { Speed = 12 }, $$"""
        { "kind": "level", "length": 14, "things": [{ "kind": "pushable", "at": 4, {{heap}} }] },
        { "kind": "trench", "length": 3.5, "depth": 1.2 },
        { "kind": "level", "length": 32 }
        """);
}
