using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The counters of all currencies, and all that a counter can do.</summary>
static class CounterExhibit
{
    public static void Build()
    {
        var bar = WindowExhibits.Open().TopPanel;
        WindowExhibits.FillStarRoad();
        CurrencyManager.SetCurrency(new(119, CurrencyTypes.STARS), updateBar: true);
        bar.SetState(new() { ShowStarRoadProgressOnly = true, CurrenciesToShow = [] });
        var stars = (CurrencySlotStarAnimationUI)bar.GetCurrencySlotPosition(CurrencyTypes.STARS)!.CurrencySlotAnimation!;

        var all = bar.AddColumn("All", 260).Pin(At.Center);
        var grid = all.AddGrid("Counters", new(300, 76), 56, columns: 4);
        CurrencySlot[] slots = [.. Enum.GetValues<CurrencyTypes>().Except([CurrencyTypes.STARS]).Select(type => grid.AddCounter(type, 950))];
        var buttons = all.AddRow("Buttons", 20);
        foreach (var gain in new[] { 30, 250, -100 }) Add($"{gain:+0;-0}", slot => slot.FormattedCount += gain);
        Add("Jump to 5", slot =>
        {
            slot.CurrencySlotAnimation!.SetupAnimation(CurrencySlotAnimationConfig.GetSimpleConfig(5));
            slot.CurrencySlotAnimation.PlaySequence();
        });
        Add("Buttons off", slot => slot.SetButtonsState(false));
        Add("Buttons on", slot => slot.SetButtonsState(true));
        buttons.AddButton("Star", ButtonColor.Primary, "One more star").OnClick(stars.PlayStarSequence);
        bar.After(0.2, () => slots[^1].TryShowTip());

        void Add(string text, Action<CurrencySlot> act) =>
            buttons.AddButton(text, ButtonColor.Secondary, text).OnClick(() => Array.ForEach(slots, act));
    }
}
