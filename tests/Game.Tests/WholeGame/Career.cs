namespace Dunetrekka.Game.Tests.WholeGame;

/// <summary>How far somebody has come before the random player takes over.</summary>
enum Career
{
    /// <summary>Has not even agreed to the use of data.</summary>
    New,

    /// <summary>Has won the first missions, and has what they gave.</summary>
    Beginner,

    /// <summary>Has been to several planets, and has bought crystals.</summary>
    Rich,

    /// <summary>Is rich, and has bells while the season is open.</summary>
    Festive,
}
