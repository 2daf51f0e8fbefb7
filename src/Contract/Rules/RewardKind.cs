namespace Dunetrekka.Contract;

public enum RewardKind
{
    /// <summary>Nothing that can be given.</summary>
    Unknown,

    Currency,
    PartCards,

    /// <summary>Cards that are more than the part can use.</summary>
    PartCardsOver,

    /// <summary>Cards of the very part whose level is priced.</summary>
    Cards,

    Stars,

    /// <summary>Opens the mission's planet.</summary>
    Mission,

    PilotSkin,
    PartPack,
}
