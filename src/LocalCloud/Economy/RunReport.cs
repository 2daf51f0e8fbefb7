namespace Dunetrekka.LocalCloud;

/// <summary>How a race ended. Times and positions are hundredths.</summary>
sealed record RunReport(string Mission, List<int> Times, OrderedDictionary<CurrencyTypes, int> Found, SubclassPosition Position);
