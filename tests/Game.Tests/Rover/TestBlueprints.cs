namespace Dunetrekka.Game.Tests.Physics;

static class TestBlueprints
{
    /// <summary>Replaces a part's blueprint for this run.</summary>
    public static void Describe(string part, string description) =>
        ((Dictionary<string, PartBlueprint>)PartBlueprints.All)[part] = PartBlueprints.Read(part, description);
}
