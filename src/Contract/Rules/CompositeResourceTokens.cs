namespace Dunetrekka.Contract;

/// <summary>How reward and price texts are written, such as "r_coins 250;c_nitro 3;m_l2_m1".</summary>
public static class CompositeResourceTokens
{
    public const char SplitResources = ';';
    public const char SplitTokens = ' ';
    public const char SplitRange = '-';
    public const string Resources = "r_";
    public const string PartCards = "c_";
    public const string PartCardsOver = "co_";
    public const string Cards = "cards";
    public const string Stars = "stars";
    public const string Mission = "m_";
    public const string PilotSkin = "ps_";
    public const string PartPack = "pp_";
}
