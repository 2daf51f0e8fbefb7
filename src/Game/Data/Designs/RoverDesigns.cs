using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>Ready-made rovers to try things with, as the garage keeps them.</summary>
public static class RoverDesigns
{
    const string Folder = "designs";

    public static IEnumerable<string> Names => App.Assets.List(Folder).Select(file => Path.GetFileNameWithoutExtension(file));

    public static List<RoverDataModelElement> Load(string name) =>
        Open(JsonConvert.DeserializeObject<List<SubclassRoverModelElement>>(App.Assets.Text($"{Folder}/{name}.json"))!);

    /// <summary>A design from a garage with its parts linked, ready to be built.</summary>
    public static List<RoverDataModelElement> Open(List<SubclassRoverModelElement> garage)
    {
        var design = garage.ConvertAll(element => new RoverDataModelElement(element));
        for (var i = 0; i < design.Count; i++)
            for (var j = 0; j < i; j++) design[i].Link(design[j]);
        return design;
    }
}
