using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How the end of a claim reaches the player.</summary>
public static class RewardPresenter
{
    /// <summary>Reveals what was granted, says a word about a refusal, and nothing about a failure. True when it was granted.</summary>
    /// <param name="chest">The crate that bursts open first.</param>
    /// <param name="header">The title of the summary.</param>
    /// <param name="window">Or <see cref="UiWindows.SingleItemOffer"/>, for a new planet.</param>
    public static bool Present(
        this ClaimResult claim, ChestType chest = ChestType.AsIs, string header = "", UiWindows window = UiWindows.RewardWindow)
    {
        if (claim.IsGranted) Reveal(claim.Rewards, chest, header, window: window);
        else claim.TellIfRefused();
        return claim.IsGranted;
    }

    /// <param name="point">On the screen; without one the tooltip stands in the middle.</param>
    public static void TellIfRefused(this ClaimResult claim, Vector2? point = null)
    {
        if (claim.IsRefused) UIManager.Instance.ShowTooltip(TextPresets.GetLocalization(InGameText.REWARD_REFUSED), point);
    }

    /// <summary>Opens the window for what the player has already got, while the top bar was held back.</summary>
    public static WindowUI? Reveal(
        IEnumerable<CompositeResource> rewards, ChestType chest = ChestType.AsIs, string header = "", bool showStarPass = false,
        UiWindows window = UiWindows.RewardWindow, bool force = false)
    {
        var config = new RewardWindowConfig { Header = header };
        config.SetChestsData(rewards, chest, showStarPass);
        return UIManager.Instance.OpenWindow(window, config, force: force);
    }
}
