namespace Dunetrekka.Contract;

/// <summary>An entry of a reward or price text. Whether an unknown one or a missing amount matters is for the reader to say.</summary>
/// <param name="Key">As it is written, such as "c_nitro".</param>
/// <param name="Amount">As it is written; null without one.</param>
public sealed record RewardEntry(RewardKind Kind, string Key, string? Amount)
{
    /// <summary>What the key names: "part_nitro" for "c_nitro", "l2_m1" for "m_l2_m1".</summary>
    public string Id => Kind is RewardKind.PartCards or RewardKind.PartCardsOver ? PartOf(Key) : AfterMark(Key);

    public CurrencyTypes Currency => Enum.Parse<CurrencyTypes>(Id, ignoreCase: true);

    /// <summary>More than a key and an amount is nothing that can be given.</summary>
    public static IEnumerable<RewardEntry> Read(string text)
    {
        const StringSplitOptions Tidily = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        foreach (var entry in text.Split(CompositeResourceTokens.SplitResources, Tidily))
            yield return entry.Split(CompositeResourceTokens.SplitTokens, Tidily) switch
            {
                [var key] => new(KindOf(key), key, null),
                [var key, var amount] => new(KindOf(key), key, amount),
                _ => new(RewardKind.Unknown, entry, null),
            };
    }

    /// <summary>The part whose cards a key names.</summary>
    public static string PartOf(string key) => "part_" + AfterMark(key);

    public override string ToString() => Amount is null ? Key : $"{Key} {Amount}";

    static string AfterMark(string key) => key[(key.IndexOf('_') + 1)..];

    /// <summary>Currencies, cards and stars may be written in capitals, what has a catalogue may not.</summary>
    static RewardKind KindOf(string key)
    {
        if (BeginsWith(CompositeResourceTokens.PartCards)) return RewardKind.PartCards;
        if (BeginsWith(CompositeResourceTokens.PartCardsOver)) return RewardKind.PartCardsOver;
        if (BeginsWith(CompositeResourceTokens.Mission)) return RewardKind.Mission;
        if (BeginsWith(CompositeResourceTokens.PilotSkin)) return RewardKind.PilotSkin;
        if (BeginsWith(CompositeResourceTokens.PartPack)) return RewardKind.PartPack;
        if (Is(CompositeResourceTokens.Cards)) return RewardKind.Cards;
        if (Is(CompositeResourceTokens.Stars)) return RewardKind.Stars;
        return Enum.GetNames<CurrencyTypes>().Any(name => Is(CompositeResourceTokens.Resources + name)) ? RewardKind.Currency : RewardKind.Unknown;

        bool BeginsWith(string mark) => key.StartsWith(mark, StringComparison.Ordinal);

        bool Is(string word) => key.Equals(word, StringComparison.OrdinalIgnoreCase);
    }
}
