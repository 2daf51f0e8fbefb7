using System.Numerics;
using static Dunetrekka.Contract.RoverPartCategories;

namespace Dunetrekka.RaceRunner;

/// <summary>
/// A rover that somebody might build: all on the grid, screwed together, with a cockpit, a battery and no more copies of a part
/// than a player can own. Nothing says that it drives well.
/// </summary>
public sealed class RandomDesign
{
    public enum Shape { Car, Tower, FullGrid, Beam, Dampers, Platform, Jumble }

    const int Columns = 10, Rows = 5, MostParts = 43;

    readonly Random random;
    readonly RoverPartDataItem[] catalogue;
    readonly List<SubclassRoverModelElement> placed = [];
    readonly bool[,] taken = new bool[Columns, Rows];

    RandomDesign(Random random)
    {
        this.random = random;
        Workshop.Stock();
        catalogue = [.. RoverPartsManager.Instance.GetAllItemsID().Order().Select(id => RoverPartsManager.Instance.GetGameItemByID(id))];
    }

    public static List<RoverDataModelElement> Of(Shape shape, int seed)
    {
        for (var random = new Random(seed); ;)
            if (new RandomDesign(random) is var design && (shape == Shape.Jumble ? design.Jumble() : design.Build(shape)))
                return RoverDesigns.Open(design.placed);
    }

    /// <summary>Deck, wheels, then whatever finds a screw. False when something that it needs has found no place.</summary>
    bool Build(Shape shape)
    {
        var length = shape switch
        {
            Shape.Tower => random.Next(2, 5),
            Shape.FullGrid => Columns,
            Shape.Beam => random.Next(8, 11),
            _ => random.Next(4, 9),
        };
        var rear = (Columns - length) / 2;
        var deck = shape == Shape.Dampers || shape == Shape.Car && random.Next(4) == 0 ? 2 : 1;
        var front = rear + length;
        var prefersSmall = shape is Shape.Beam or Shape.FullGrid && random.Next(3) > 0;
        for (var column = rear; column < front; column++)
            Add(part => KindOf(part) == PartKind.Frame && Suits(part),
                area => area.Min == new Vector2(column, deck) && area.Max.Y == deck + 1 && area.Max.X <= front);

        AddWheel(area => area.Min.X <= rear);
        AddWheel(area => area.Max.X >= front);
        for (var more = shape switch { Shape.Beam => 0, Shape.FullGrid => Columns, _ => random.Next(3) }; more > 0; more--) AddWheel(_ => true);

        if (shape == Shape.Platform)
        {
            if (!Add(part => KindOf(part) == PartKind.Gyroplatform, area => area.Min.Y == deck + 1)) return false;
            var platform = AreaOf(placed[^1]);
            if (!Add(part => part.PartCategory is Package or Frame or Cockpit && CellsOf(part).Width == 2,
                area => area.Min == new Vector2(platform.Min.X, platform.Max.Y))) return false;
        }
        if (!Has(Cockpit) && !Add(part => part.PartCategory == Cockpit, IsAboveWheels)) return false;
        if (!Add(part => part.PartCategory == Battery, IsAboveWheels)) return false;

        var load = shape switch { Shape.FullGrid => MostParts * 2, Shape.Tower => random.Next(5, 14), _ => random.Next(1, 12) };
        for (; load > 0; load--)
        {
            var isBallast = shape == Shape.Beam || random.Next(shape == Shape.FullGrid ? 4 : 2) == 0;
            Add(part => (isBallast ? part.PartCategory is Frame or Package : part.PartCategory is not (Cockpit or RoverPartCategories.Wheel))
                    && (shape != Shape.FullGrid || Suits(part)),
                area => IsAboveWheels(area) && (shape != Shape.Tower || area.Min.X >= rear - 1 && area.Max.X <= front + 1));
        }
        return Has(RoverPartCategories.Wheel);

        bool Suits(RoverPartDataItem part) => !prefersSmall || CellsOf(part) == (1, 1);

        bool IsAboveWheels(Bounds area) => area.Min.Y >= deck;

        void AddWheel(Func<Bounds, bool> isWanted)
        {
            if (shape == Shape.Dampers) Add(part => KindOf(part) == PartKind.Damper, area => area.Max.Y == deck && isWanted(area));
            Add(part => (part.PartCategory == RoverPartCategories.Wheel || KindOf(part) == PartKind.Gravity) && Suits(part),
                area => area.Max.Y == (shape == Shape.Dampers ? 1 : deck) && isWanted(area));
        }
    }

    /// <summary>Anything wherever it holds, with wheels on the sides and on the roof.</summary>
    bool Jumble()
    {
        Add(part => part.PartCategory == Cockpit, _ => true);
        for (var more = random.Next(4, 30); more > 0; more--)
        {
            var wanted = random.GetItems<RoverPartCategories?>([Frame, RoverPartCategories.Wheel, null], 1)[0];
            Add(part => wanted is null ? part.PartCategory != Cockpit : part.PartCategory == wanted, _ => true);
        }
        return Has(RoverPartCategories.Wheel) && Add(part => part.PartCategory == Battery, _ => true);
    }

    bool Has(RoverPartCategories category) => placed.Exists(element => Array.Find(catalogue, part => part.ID == element.ID)!.PartCategory == category);

    /// <summary>Puts one of some parts at one of some places, measured in cells from the grid's lower left corner.</summary>
    bool Add(Func<RoverPartDataItem, bool> mayBe, Func<Bounds, bool> mayTake)
    {
        if (placed.Count == MostParts) return false;
        foreach (var part in Shuffled(catalogue.Where(part => mayBe(part) && HasCopyLeft(part))))
            foreach (var element in Shuffled(PlacesOf(part)))
            {
                var area = AreaOf(element);
                if (!mayTake(area) || CellsIn(area).Any(cell => taken[cell.Column, cell.Row]) || !Holds(element)) continue;
                placed.Add(element);
                foreach (var (column, row) in CellsIn(area)) taken[column, row] = true;
                return true;
            }
        return false;
    }

    bool HasCopyLeft(RoverPartDataItem part) =>
        placed.Count(element => element.ID == part.ID) < (part.PartCategory == Package ? 3 : part.FirstAmount + part.Amount.Values.Sum());

    bool Holds(SubclassRoverModelElement element) =>
        placed.Count == 0 || placed.Exists(other => RoverDesigns.Open([element, other])[0].NearElementsNames.Count > 0);

    IEnumerable<SubclassRoverModelElement> PlacesOf(RoverPartDataItem part)
    {
        var name = $"{part.ID["part_".Length..]}_{placed.Count(element => element.ID == part.ID) + 1}";
        var mayTurn = part.NeededMEToolbarComponent.HasFlag(ModelElementToolbarComponents.Rotate);
        if (part.NeededMEToolbarComponent.HasFlag(ModelElementToolbarComponents.HorizontalFlip))
            name = ElementNames.Mirrored(name, placed.Count % 2 == 0);
        for (var rotation = 0; rotation < (mayTurn ? 360 : 90); rotation += 90)
        {
            var (width, height) = rotation % 180 == 0 ? CellsOf(part) : (CellsOf(part).Height, CellsOf(part).Width);
            for (var column = 0; column + width <= Columns; column++)
                for (var row = 0; row + height <= Rows; row++)
                    yield return new()
                    {
                        ID = part.ID, name = name, rotation = rotation,
                        position = new() { x = column * 100 + (width - Columns) * 50, y = row * 100 + (height - Rows) * 50 },
                    };
        }
    }

    T[] Shuffled<T>(IEnumerable<T> things)
    {
        var all = things.ToArray();
        random.Shuffle(all);
        return all;
    }

    static Bounds AreaOf(SubclassRoverModelElement element)
    {
        var area = new RoverDataModelElement(element).Area;
        return Bounds.Around(area.Center + new Vector2(Columns, Rows) / 2, area.Size);
    }

    static IEnumerable<(int Column, int Row)> CellsIn(Bounds area) =>
        from column in Enumerable.Range((int)area.Min.X, (int)area.Size.X)
        from row in Enumerable.Range((int)area.Min.Y, (int)area.Size.Y)
        select (column, row);

    static PartKind KindOf(RoverPartDataItem part) => PartBlueprints.All[part.ID].Kind;

    static (int Width, int Height) CellsOf(RoverPartDataItem part) => PartBlueprints.All[part.ID].Cells;
}
