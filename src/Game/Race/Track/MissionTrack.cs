namespace Dunetrekka.Game;

/// <summary>Makes the tracks of missions: steeper, the later and harder the mission.</summary>
public static class MissionTrack
{
    /// <summary>Further than any rover's energy lasts.</summary>
    const float EndlessLength = 3000;

    const float CoinsPerMetre = 0.11f;
    const int CoinsInRow = 6;

    /// <summary>Metres that a new player's battery hardly lasts for.</summary>
    const float LongWay = 450;

    /// <summary>Works out the ground, which may be done beside the frame; only making the objects is left to the template.</summary>
    public static Template Prepare(GameMissionDataItem mission, Planet planet)
    {
        var line = LineOf(mission);
        var picture = new GroundPicture(planet, new(line.Heights));
        return new(mission.ID, root => Build(root, mission, line, picture));
    }

    static void Build(SceneObject root, GameMissionDataItem mission, TrackLine line, GroundPicture picture)
    {
        var ground = new SceneObject("Ground", root) { Layer = picture.Planet.GroundLayer }.Add(new Ground(picture));
        ground.AddStartPlatform();
        AddCoins(ground, line, LengthOf(mission));
        if (mission.Length >= LongWay) AddEnergyCell(ground, line, mission.Length);
        var finish = mission.Length > 0 ? ground.AddFinish(mission.Length) : null;
        ground.Decorate(SeedOf(mission));
        root.Add(new TrackObjectsController(ground) { Finish = finish });
    }

    /// <summary>The shape of a mission's ground; always the same.</summary>
    public static TrackLine LineOf(GameMissionDataItem mission)
    {
        var (seed, planet) = (SeedOf(mission), mission.GetLocationConfig().Background);
        if (mission.Length == 0) return new(seed, EndlessLength, planet, way => float.Lerp(0.25f, 1, MathF.Sqrt(way)));

        const float Easiest = 0.28f, Hardest = 0.78f, EasiestLength = 250, HardestLength = 720, LargestHills = 1.8f;
        var share = Math.Clamp((mission.Length - EasiestLength) / (HardestLength - EasiestLength), 0, 1);
        var steepness = float.Lerp(Easiest, Hardest, share) * (0.94f + 0.06f * (int)mission.Difficulty);
        return new(seed, mission.Length, planet, way => steepness * float.Lerp(0.75f, 1, way), float.Lerp(1, LargestHills, share));
    }

    static float LengthOf(GameMissionDataItem mission) => mission.Length > 0 ? mission.Length : EndlessLength;

    static int SeedOf(GameMissionDataItem mission) => mission.ID.Aggregate(17, (seed, letter) => seed * 31 + letter);

    /// <summary>Puts it into a valley, where no coins are.</summary>
    static void AddEnergyCell(Ground ground, TrackLine line, float length)
    {
        const float Share = 0.58f;
        var next = line.Crests.Index().First(crest => crest.Item > length * Share).Index;
        ground.AddEnergyCell((line.Crests[next - 1] + line.Crests[next]) / 2);
    }

    /// <summary>Spreads rows over the crests.</summary>
    static void AddCoins(Ground ground, TrackLine line, float length)
    {
        var rows = (int)MathF.Round(length * CoinsPerMetre / CoinsInRow);
        for (var i = 0; i < rows; i++)
            ground.AddCoins(line.Crests[(i * line.Crests.Count + line.Crests.Count / 2) / rows], CoinsInRow);
    }
}
