namespace Dunetrekka.LocalCloud;

/// <summary>An operation under way: who asks for it, what for, and when in seconds since 1970.</summary>
sealed record Call(string Identity, Player Player, Query Query, long Now)
{
    public string Text(string argument) => Query.Argument<string>(argument);

    public int Number(string argument) => Query.Argument<int>(argument);

    public List<T> List<T>(string argument) => Query.Argument<List<T>?>(argument) ?? [];

    /// <summary>The currencies among the arguments; amounts below zero count as none.</summary>
    public OrderedDictionary<CurrencyTypes, int> Currencies()
    {
        var found = new OrderedDictionary<CurrencyTypes, int>();
        foreach (var item in List<SubclassCurrency>("currencies"))
            found[Enum.Parse<CurrencyTypes>(item.ID, ignoreCase: true)] = Math.Max(0, item.count);
        return found;
    }

    public SubclassPosition Position() => Query.Argument<SubclassPosition>("cur_position");

    public RunReport Run() => new(Text("mission_id"), List<int>("cur_times"), Currencies(), Position());
}
