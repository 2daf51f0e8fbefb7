namespace Dunetrekka.Gallery;

/// <summary>One thing to look at, alone in the window.</summary>
/// <param name="Name">How it is asked for on the command line, for example "buttons".</param>
/// <param name="Build">Builds it into the active scene.</param>
/// <param name="ShotAfter">Seconds until a picture shows it well.</param>
public sealed record Exhibit(string Name, Action Build, float ShotAfter = 0.5f);

/// <summary>Exhibits that stand together under one heading.</summary>
public sealed record ExhibitGroup(string Name, IReadOnlyList<Exhibit> Exhibits);
