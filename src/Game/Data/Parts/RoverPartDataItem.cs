using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>
/// A part of rovers. Its values come from the configuration, those that grow from tables by level: "lvl_0" and up.
/// What its file holds is read as a <see cref="PartBlueprint"/>.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RoverPartDataItem() : GameAssetDataItem("PART")
{
    public Sprite IconModelElement => App.Assets.Sprite(PartBlueprints.All[ID].SpriteOf(PictureBlueprint.Whole));

    /// <summary>What a race needs buttons for when a rover has the part.</summary>
    public GUI_ROVER_CONTROLLERS NeededGuiController => PartBlueprints.All[ID].Buttons;

    public ModelElementToolbarComponents NeededMEToolbarComponent { get; set; }

    public RoverPartCategories PartCategory { get; set; }
    public BiomeType Biome { get; set; }
    public RarityType Rarity { get; set; }
    public RoverPartVisibility Visibility { get; set; }

    /// <summary>The level at which a player gets it.</summary>
    public int FirstLevel { get; set; }

    /// <summary>How many copies a player gets at first.</summary>
    public int FirstAmount { get; set; }

    public int Mass { get; set; }
    public float Consumption { get; set; }
    public int Friction { get; set; }

    /// <summary>In seconds.</summary>
    public int Timer { get; set; }

    public IReadOnlyDictionary<string, int> Health { get; set; } = new Dictionary<string, int>();
    public IReadOnlyDictionary<string, int> Power { get; set; } = new Dictionary<string, int>();
    public IReadOnlyDictionary<string, int> Maxspeed { get; set; } = new Dictionary<string, int>();
    public IReadOnlyDictionary<string, int> Capacity { get; set; } = new Dictionary<string, int>();

    /// <summary>How many more copies each level brings.</summary>
    public IReadOnlyDictionary<string, int> Amount { get; set; } = new Dictionary<string, int>();
}
