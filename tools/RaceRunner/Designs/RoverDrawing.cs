using System.Numerics;

namespace Dunetrekka.RaceRunner;

/// <summary>
/// A design as rows of words, one for each cell. A part's word stands in its upper left cell and "-" in its others; "." is empty.
/// "rocket@90" is turned anticlockwise, "lamp~" is mirrored. A part without a word goes by its id.
/// </summary>
public static class RoverDrawing
{
    static readonly Dictionary<string, string> parts = new()
    {
        ["cab"] = "terra_cockpit_basic", ["buggy"] = "sand_cockpit_buggy", ["igloo"] = "ice_cockpit", ["bubble"] = "acid_cockpit",
        ["sleigh"] = "xmas_cockpit_sleigh", ["pumpkin"] = "halloween_cockpit",
        ["f1"] = "terra_frame_1x1", ["f2"] = "terra_frame_2x1", ["f4"] = "terra_frame_2x2", ["long"] = "sand_frame_3x1",
        ["post"] = "ice_frame_1x2", ["iron"] = "cave_frame_2x1", ["tank"] = "acid_frame_2x2", ["spring"] = "sand_damper",
        ["wheel"] = "terra_wheel_basic", ["paddle"] = "sand_wheel_paddle", ["dune"] = "sand_wheel_big", ["spike"] = "ice_wheel_spiked",
        ["sticky"] = "ice_wheel_sticky", ["saw"] = "ice_chainsaw", ["miner"] = "cave_wheel_sturdy", ["crawler"] = "cave_track",
        ["bundle"] = "acid_wheel_multi", ["candy"] = "xmas_wheel_candy",
        ["battery"] = "terra_battery_basic", ["solar"] = "sand_battery_solar", ["crystal"] = "cave_battery_crystal",
        ["rocket"] = "terra_turbine_basic", ["compass"] = "ice_gyroturbine", ["broom"] = "halloween_turbo_broom",
        ["propeller"] = "acid_propeller", ["nitro"] = "nitro", ["exhaust"] = "exhaust", ["engine"] = "terra_engine_basic",
        ["top"] = "terra_gyroscope_basic", ["platform"] = "acid_gyroplatform", ["kit"] = "repair_kit", ["lamp"] = "cave_lamp",
        ["parcel"] = "package_small", ["crate"] = "package_big", ["glass"] = "package_glass", ["tall"] = "package_tall",
        ["bomb"] = "package_bomb",
    };

    public static string WordOf(string part) => parts.FirstOrDefault(entry => "part_" + entry.Value == part).Key ?? part;

    /// <summary>Stands it on the floor of the grid, in the middle.</summary>
    /// <exception cref="InvalidDataException">It is no drawing of parts.</exception>
    public static List<SubclassRoverModelElement> Read(string[] rows)
    {
        var cells = Array.ConvertAll(rows, row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        var columns = cells.Max(row => row.Length);
        if (columns > Lattice.Columns || rows.Length > Lattice.Rows)
            throw new InvalidDataException($"the grid has {Lattice.Columns} columns and {Lattice.Rows} rows");

        var design = new List<SubclassRoverModelElement>();
        var covered = new HashSet<(int, int)>();
        var corner = Lattice.Area.Min + new Vector2((Lattice.Columns - columns) / 2, rows.Length);
        foreach (var (row, words) in cells.Index())
            foreach (var (column, word) in words.Index())
            {
                if (word == "-" && !covered.Contains((row, column))) throw new InvalidDataException($"no part reaches a \"-\" in row {row + 1}");
                if (word is not ("." or "-")) Place(word, row, column);
            }
        return design;

        void Place(string word, int row, int column)
        {
            var pieces = word.TrimEnd('~').Split('@');
            var id = parts.TryGetValue(pieces[0], out var name) ? "part_" + name : pieces[0];
            if (!PartBlueprints.All.ContainsKey(id)) throw new InvalidDataException($"\"{word}\" is no part");
            var rotation = pieces.Length > 1 ? int.Parse(pieces[1]) : 0;
            var (width, height) = Lattice.Turned(PartBlueprints.All[id].Cells, rotation);
            for (var cell = 1; cell < width * height; cell++)
            {
                var (down, right) = (row + cell / width, column + cell % width);
                if (cells.ElementAtOrDefault(down)?.ElementAtOrDefault(right) != "-" || !covered.Add((down, right)))
                    throw new InvalidDataException($"\"{word}\" in row {row + 1} needs {width} × {height} cells");
            }
            design.Add(new()
            {
                ID = id, rotation = rotation,
                name = ElementNames.Mirrored(ElementNames.New(id, design.Select(part => part.name)), word.EndsWith('~')),
                position = FloatRounding.ToSubclassPositionFromV3(corner + new Vector2(column + width / 2f, -row - height / 2f)),
            });
        }
    }
}
