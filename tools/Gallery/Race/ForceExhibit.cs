using Dunetrekka.Game;
using static Dunetrekka.Gallery.CourseExhibit;

namespace Dunetrekka.Gallery;

static class ForceExhibit
{
    public static void Geysers(string mission, GeyserFluid fluid) => Show(mission, new() { Stop = 20.5f }, $$"""
        { "kind": "level", "length": 11, "things": [
          { "kind": "sign", "at": 0, "warns": "danger" },
          { "kind": "geyser", "at": 7, "width": 7, "lean": 8, "sleep": 6, "fluid": "{{fluid}}" }] },
        { "kind": "steps", "length": 14, "rise": 2.5, "things": [{ "kind": "geyser", "at": 10, "width": 1.5, "fluid": "{{fluid}}" }] },
        { "kind": "level", "length": 8, "things": [{ "kind": "ceiling", "length": 6, "height": 6, "lining": "pipes" }] },
        { "kind": "level", "length": 14, "patch": "thorns", "things": [{ "kind": "ceiling", "at": 3, "length": 9, "height": 5, "lining": "thorns" }] }
        """);

    public static void Weightless() => Show("l7_m1", new(), """
        { "kind": "level", "length": 5, "things": [{ "kind": "weightless", "at": 4, "length": 22, "height": 7 }] },
        { "kind": "gap", "length": 20, "rise": -1 },
        { "kind": "level", "length": 20 }
        """);

    public static void Scenery(string mission, string design = "first") => Show(mission, new() { Design = design }, """
        { "kind": "level", "length": 20, "things": [
          { "kind": "scenery", "at": 0, "shows": "bush" }, { "kind": "scenery", "at": 5, "shows": "waterfall" },
          { "kind": "scenery", "at": 9, "shows": "hoveringStone" }, { "kind": "scenery", "at": 15, "shows": "lampRope" },
          { "kind": "candy", "at": 0, "height": 5 }, { "kind": "candy", "at": 1.5, "height": 5 }, { "kind": "coins", "at": 11 },
          { "kind": "sign", "at": 9, "warns": "danger" }, { "kind": "energy", "at": 16 }] },
        { "kind": "hill", "length": 12, "height": 1, "count": 2 }
        """);
}
