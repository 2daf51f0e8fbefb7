using Dunetrekka.Game.Tests.Race;
using Dunetrekka.Game.Tests.WholeGame;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestCollectionOrderer<Dunetrekka.Game.Tests.LongestFirst>]

namespace Dunetrekka.Game.Tests;

/// <summary>Begins with the longest tests, so that in the end no core waits for one of them. The others come in any order.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    static readonly string[] longest = [nameof(JourneyTests), nameof(RandomPlayerTests), nameof(ProofTests)];

    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections) where T : ITestCollection =>
        [.. DefaultTestCollectionOrderer.Instance.OrderTestCollections(collections).OrderBy(PlaceOf)];

    static int PlaceOf<T>(T tests) where T : ITestCollection =>
        Array.FindIndex(longest, name => tests.TestCollectionDisplayName.Contains($".{name} ")) is var place and >= 0 ? place : longest.Length;
}
