namespace Dunetrekka.LocalCloud;

/// <param name="Content">The folder of the game's content.</param>
/// <param name="Profiles">The file that keeps the players.</param>
/// <param name="Time">Tells UTC, and times the delays of answers.</param>
public sealed record CloudSetup(string Content, string Profiles, TimeProvider Time, Random Random, Action<string> Log)
{
    /// <summary>Makes up the replay of a rival's run; only the game knows its tracks.</summary>
    public Func<RivalRun, Task<string?>>? MakeRivalReplay { get; init; }
}

/// <summary>What a board tells of a rival's run, for making up its replay.</summary>
/// <param name="Seed">Of the week's track.</param>
/// <param name="Mileage">Hundredths of a metre.</param>
public sealed record RivalRun(string Mission, int Seed, int Mileage, List<SubclassRoverModelElement> Rover, List<string> Skins);
