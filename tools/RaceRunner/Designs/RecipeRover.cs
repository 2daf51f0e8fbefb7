namespace Dunetrekka.RaceRunner;

/// <summary>
/// What somebody builds who has found one answer to everything: all cargo in a row on a deck, basic wheels all along and a rocket
/// behind, of the parts that a player has by then.
/// </summary>
public static class RecipeRover
{
    const int MostBatteries = 2;

    public static List<SubclassRoverModelElement> For(string mission)
    {
        var owner = new Belongings(mission);
        var load = Enumerable.Repeat((Above: ".", OnDeck: "battery"), Math.Min(Owned("battery"), MostBatteries))
            .Append((Above: "cab -", OnDeck: "- -"))
            .Concat(owner.Cargo.Select(RoverDrawing.WordOf).Order().Select(cargo => cargo switch
            {
                "crate" => (Above: ". .", OnDeck: "crate -"),
                "tall" => (Above: "tall", OnDeck: "-"),
                _ => (Above: ".", OnDeck: cargo),
            })).ToList();
        if (Owned("top") > 0) load[0] = load[0] with { Above = "top" };

        var length = load.Sum(part => part.OnDeck.Split(' ').Length);
        var wheels = Math.Min(Owned("wheel"), length);
        var places = Enumerable.Range(0, wheels).Select(wheel => (int)MathF.Round(wheel * (length - 1f) / (wheels - 1))).ToHashSet();
        return RoverDrawing.Read(
        [
            $". {string.Join(' ', load.Select(part => part.Above))}",
            $". {string.Join(' ', load.Select(part => part.OnDeck))}",
            $"{(Owned("rocket") > 0 ? "rocket" : ".")} {string.Join(' ', Enumerable.Repeat("f1", length))}",
            $". {string.Join(' ', Enumerable.Range(0, length).Select(cell => places.Contains(cell) ? "wheel" : "."))}",
        ]);

        int Owned(string word) => owner.Copies.Sum(part => RoverDrawing.WordOf(part.Key) == word ? part.Value : 0);
    }
}
