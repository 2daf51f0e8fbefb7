namespace Dunetrekka.Game;

public sealed partial class TopPanel
{
    /// <summary>What a view wants the bar to show.</summary>
    public sealed record State
    {
        public bool ShowBackButton { get; init; }
        public bool ShowPilotSkinsButton { get; init; }
        public bool ShowStarRoadButton { get; init; }
        public bool ShowSettingsButton { get; init; }

        /// <summary>The balances on the bar; without a list, the main currencies.</summary>
        public IReadOnlyList<CurrencyTypes>? CurrenciesToShow { get; init; }

        /// <summary>Leaves room for the settings button at the end of the currencies.</summary>
        public bool ShiftCurrencies { get; init; } = true;

        public InGameText? WindowTitle { get; init; }

        public bool ShowBackground { get; init; } = true;

        /// <summary>Shows the stars on the star road, but nothing that invites to go there.</summary>
        public bool ShowStarRoadProgressOnly { get; init; }

        public Action? OnBackButtonClicked { get; init; }
    }
}
