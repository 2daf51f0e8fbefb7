namespace Dunetrekka.LocalCloud;

/// <summary>The other players on the tournaments' boards.</summary>
sealed class Rivals
{
    /// <summary>By endless mission.</summary>
    public OrderedDictionary<string, RivalField> Fields { get; } = [];

    /// <summary>By their ids.</summary>
    public OrderedDictionary<string, RivalDriver> Drivers { get; } = [];
}
