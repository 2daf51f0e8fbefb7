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
}
