namespace Dunetrekka.LocalCloud;

/// <summary>How a race ended. Times and positions are hundredths.</summary>
sealed record RunReport(string Mission, List<int> Times, OrderedDictionary<CurrencyTypes, int> Found, SubclassPosition Position)
{
    const int PositionsKept = 10;

    /// <summary>Where the last runs ended, this one included.</summary>
    public List<SubclassPosition> After(IEnumerable<SubclassPosition> earlier) => [.. earlier.Append(Position).TakeLast(PositionsKept)];
}
