namespace Dunetrekka.Game.Tests.Rover;

static class TestBlueprints
{
    /// <summary>Replaces a part's blueprint for this run.</summary>
    public static void Describe(string part, string description) =>
        ((Dictionary<string, PartBlueprint>)PartBlueprints.All)[part] = PartBlueprints.Read(part, description);
}
