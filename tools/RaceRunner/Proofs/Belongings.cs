using Dunetrekka.LocalCloud;

namespace Dunetrekka.RaceRunner;

/// <summary>What a player has for sure at a mission: nothing that is drawn or bought, and no parts of another planet's season.</summary>
public sealed class Belongings
{
    const int StarsOfMission = 2, Upgrades = 3;

    readonly string mission;

    /// <param name="mission">An endless one comes after all missions of its planet.</param>
    /// <param name="isUpgraded">Instead what a keen player can have by then: higher levels, and all that the open planets' packs hold.</param>
    public Belongings(string mission, bool isUpgraded = false)
    {
        var content = new GameContent(new(App.Setup.ContentFolder), ConfigurationDocument.Compose(new(App.Setup.ContentFolder)));
        var config = content.Config;
        var planet = MissionId.Planet(mission);
        var last = MissionId.Campaign(config.Missions.Keys, planet).Last();
        var place = config.Missions.ContainsKey(mission) ? config.Missions.IndexOf(mission) : config.Missions.IndexOf(last) + 1;
        this.mission = mission;
        Level = MissionRover.LevelFor(mission) + (isUpgraded ? Upgrades : 0);
        Stars = config.Locations[planet].StarsForOpen + StarsOfMission * MissionId.Campaign(config.Missions.Keys, planet).Count(IsBefore);
        Cargo = SubGameConfig.Ids(config.Missions.GetValueOrDefault(mission)?.Partpackages ?? "");

        var rewards = config.Missions.Where(other => IsBefore(other.Key)).Select(other => other.Value.FirstWinReward)
            .Concat(config.RewardsRoad.Where(stage => stage.Key <= Stars).Select(stage => stage.Value));
        var biomes = config.Missions.Keys.Where(IsBefore).Select(content.Biome).ToHashSet();
        var drawn = config.PartsConfig.Where(part => isUpgraded && part.Value.Visibility == RoverPartVisibility.Visible && biomes.Contains(part.Value.Biome));
        var cards = content.StarterRover.Select(part => KeyValuePair.Create(part.ID, 1)).Distinct()
            .Concat(rewards.SelectMany(reward => Goods.Parse(reward).PartCards))
            .AggregateBy(gift => gift.Key, 0, (sum, gift) => sum + gift.Value).ToDictionary();
        PaidLevels = cards.ToDictionary(part => part.Key,
            part => Enumerable.Range(1, Level).Count(level => content.Levels.CardsTo(part.Key, level) <= part.Value));
        Copies = cards.Keys.Union(drawn.Select(part => part.Key))
            .Select(RoverPartsManager.Instance.GetGameItemByID).Where(part => !RoverPartsManager.IsPackage(part) && IsInSeason(part))
            .ToDictionary(part => part.ID, part => CopiesAt(part.ID, Level));

        bool IsBefore(string other) => config.Missions.IndexOf(other) < place;

        bool IsInSeason(RoverPartDataItem part) =>
            part.Visibility == RoverPartVisibility.Visible || $"{part.Visibility}" == $"{content.Biome(mission)}";
    }

    /// <summary>Level of all parts, counted from 0.</summary>
    public int Level { get; }

    public int Stars { get; }

    public string[] Cargo { get; }

    /// <summary>By the ids of the parts.</summary>
    public Dictionary<string, int> Copies { get; }

    /// <summary>How far the cards that everybody gets take each part.</summary>
    public Dictionary<string, int> PaidLevels { get; }

    /// <summary>The copies of a design that only come with cards which are drawn.</summary>
    public IEnumerable<string> Luck(List<SubclassRoverModelElement> design) =>
        from part in design.CountBy(part => part.ID)
        where Copies.ContainsKey(part.Key) && part.Value > CopiesAt(part.Key, PaidLevels[part.Key])
        select $"it takes {part.Value} × {RoverDrawing.WordOf(part.Key)}, and not everybody gets the cards for so many";

    public bool HasPartsOf(List<SubclassRoverModelElement> design) => design.CountBy(part => part.ID).All(part => part.Value <= Owned(part.Key));

    /// <summary>Why a player couldn't build a design, or the garage wouldn't let it race.</summary>
    public IEnumerable<string> Objections(List<SubclassRoverModelElement> design)
    {
        foreach (var (id, count) in design.CountBy(part => part.ID))
            if (Owned(id) is var owned && count > owned)
                yield return $"it takes {count} × {RoverDrawing.WordOf(id)}, and a player has {owned}";
        if (design.Count(part => RoverPartsManager.IsCockpit(RoverPartsManager.Instance.GetGameItemByID(part.ID))) != 1)
            yield return "it needs one cockpit";

        Workshop.Visit(mission, Level, design);
        if (mission == MissionId.Endless(MissionId.Planet(mission))) Workshop.VisitEndless(mission, seed: 0);
        CoreData.BasicUserProfile = new();
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        var garage = RoverConstructor.Instance;
        garage.InstanceRME();
        if (garage.IsRaceAvailable() is var status and not PlayAvailableStatus.Available) yield return $"the garage says {status}";
        foreach (var part in garage.Elements)
        {
            var word = RoverDrawing.WordOf(part.ID);
            var tools = part.PartDataItem.NeededMEToolbarComponent;
            if (part.IsDisconnected) yield return $"no screw leads from a {word} to the cockpit";
            if (part.Pose.Rotation != 0 && !tools.HasFlag(ModelElementToolbarComponents.Rotate)) yield return $"a {word} can't be turned";
            if (ElementNames.IsMirrored(part.ElementName) && !tools.HasFlag(ModelElementToolbarComponents.HorizontalFlip))
                yield return $"a {word} can't be mirrored";
        }
    }

    /// <summary>Opens the mission and gives these parts to the player whom the services keep in a file, from the game's next start on.</summary>
    public void HandOver(string profiles)
    {
        using var database = Database.Open(profiles);
        var players = new Players(database);
        var player = players.Find(database.Names("player").Single())!;
        foreach (var (id, count) in Copies) player.Parts[id] = new() { ID = id, level = Level, count = count };
        Rewards.Unlock(player, mission);
        players.Save(player);
    }

    public override string ToString() => string.Join('\n', Copies.Concat(Cargo.CountBy(id => id)).Select(Describe).Prepend(
        $"{mission}: {Stars} stars, parts of level {Level + 1}, a grid of {Lattice.Columns} × {Lattice.Rows}"));

    static int CopiesAt(string id, int level)
    {
        var part = RoverPartsManager.Instance.GetGameItemByID(id);
        return part.FirstAmount + Enumerable.Range(1, level).Sum(step => part.Amount.GetValueOrDefault(PartRules.LevelKey(step)));
    }

    int Owned(string part) => Copies.GetValueOrDefault(part) + Cargo.Count(package => package == part);

    string Describe(KeyValuePair<string, int> owned)
    {
        var part = RoverPartsManager.Instance.GetGameItemByID(owned.Key);
        var blueprint = PartBlueprints.All[owned.Key];
        var (width, height) = blueprint.Cells;
        var sides = blueprint.ConnectionPoints.Select(screw => MathF.Abs(screw.Place.X) / width > MathF.Abs(screw.Place.Y) / height
            ? screw.Place.X < 0 ? "left" : "right"
            : screw.Place.Y < 0 ? "bottom" : "top");
        return $"  {owned.Value,2} × {RoverDrawing.WordOf(part.ID),-10} {width} × {height} {part.Mass,3} kg, "
            + $"health {RoverPartsManager.Instance.GetPropertyValue(part.ID, RoverPartProperties.Health, Level),3}, "
            + $"screws {string.Join(' ', sides.Distinct())}{(part.NeededMEToolbarComponent == 0 ? "" : $"; {part.NeededMEToolbarComponent}")}";
    }
}
