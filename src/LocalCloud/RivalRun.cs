namespace Dunetrekka.LocalCloud;

/// <summary>What a board tells of a rival's run, for making up its replay.</summary>
/// <param name="Seed">Of the week's track.</param>
/// <param name="Mileage">Hundredths of a metre.</param>
public sealed record RivalRun(string Mission, int Seed, int Mileage, List<SubclassRoverModelElement> Rover, List<string> Skins);
