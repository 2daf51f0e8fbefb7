namespace Dunetrekka.LocalCloud;

/// <param name="Skill">From 0 to 1.</param>
sealed record RivalDriver(string Name, double Skill, List<string> Outfit);
