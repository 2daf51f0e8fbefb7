namespace Dunetrekka.Game;

/// <summary>Makes the tracks of missions: steeper, the later and harder the mission.</summary>
public static class MissionTrack
{
    /// <summary>Further than any rover's energy lasts.</summary>
    const float EndlessLength = 3000;

    const float CoinsPerMetre = 0.11f;
    const int CoinsInRow = 6;

    /// <param name="root">An object that hasn't come to life.</param>
    public static void Build(SceneObject root, GameMissionDataItem mission, Planet planet)
    {
        var line = LineOf(mission);
        var ground = new SceneObject("Ground", root) { Layer = planet.GroundLayer }.Add(new Ground(planet, line.Heights));
        ground.AddStartPlatform();
        AddCoins(ground, line, LengthOf(mission));
        var finish = mission.Length > 0 ? ground.AddFinish(mission.Length) : null;
        ground.Decorate(SeedOf(mission));
        root.Add(new TrackObjectsController(ground) { Finish = finish });
    }

    /// <summary>The shape of a mission's ground; always the same.</summary>
    public static TrackLine LineOf(GameMissionDataItem mission)
    {
        const float Easiest = 0.16f, Hardest = 0.6f, EasiestLength = 250, HardestLength = 900;
        var share = Math.Clamp((LengthOf(mission) - EasiestLength) / (HardestLength - EasiestLength), 0, 1);
        var steepness = float.Lerp(Easiest, Hardest, share) * (0.92f + 0.08f * (int)mission.Difficulty);
        return new(SeedOf(mission), LengthOf(mission), steepness, mission.GetLocationConfig().Background);
    }

    static float LengthOf(GameMissionDataItem mission) => mission.Length > 0 ? mission.Length : EndlessLength;

    static int SeedOf(GameMissionDataItem mission) => mission.ID.Aggregate(17, (seed, letter) => seed * 31 + letter);

    /// <summary>Spreads rows over the crests.</summary>
    static void AddCoins(Ground ground, TrackLine line, float length)
    {
        var rows = (int)MathF.Round(length * CoinsPerMetre / CoinsInRow);
        for (var i = 0; i < rows; i++)
            ground.AddCoins(line.Crests[(i * line.Crests.Count + line.Crests.Count / 2) / rows], CoinsInRow);
    }
}
