namespace Dunetrekka.Gallery;

/// <summary>Exhibits that stand together under one heading.</summary>
public sealed record ExhibitGroup(string Name, IReadOnlyList<Exhibit> Exhibits);
