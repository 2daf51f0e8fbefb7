using System.Numerics;
using Dunetrekka.Game;
using static Dunetrekka.Contract.CurrencyTypes;

namespace Dunetrekka.Gallery;

/// <summary>Rewards on their way to their counters.</summary>
static class FlightExhibits
{
    public static void Flights()
    {
        var ui = WindowExhibits.Open();
        var bar = ui.TopPanel;
        var presets = ui.UIFxConfigStorage;
        bar.SetState(new() { ShiftCurrencies = false });
        var medals = bar.AddRow("Medals", 12).Pin(At.TopLeft, new(40, -30));
        var goal = medals.AddIcon("medal", 92);
        var count = medals.AddLabel("Count", "0", Texts.Number);
        var won = 0;
        var row = bar.AddRow("Flights", 40).Pin(At.Center, new(0, -240));

        Add("Keycards", "keycard", icon => Result(icon, new(3, KEYCARDS)));
        Add("Coins", "coin", icon => Result(icon, new(450, COINS)));
        Add("Reward", "crystal", icon => presets.GetCurrencyRewardConfig(Won(new(100, CRYSTALS)), icon.WorldCenter));
        Add("Medals", "medal", icon => presets.GetMedalsConfig(5, icon, goal.Rect, () => count.Text = $"{++won}"));
        Add("Pickup", "coin", icon => Pickup(icon, new(1, 1, COINS), isBurst: false));
        Add("Crate", "coin", icon => Pickup(icon, new(8, 50, COINS), isBurst: true));

        void Add(string name, string picture, Func<Rect, UIFxSequenceConfig> describe)
        {
            var column = row.AddColumn(name, 24);
            var icon = column.AddIcon(picture, 72).Rect;
            column.AddButton("Play", ButtonColor.Secondary, name).OnClick(Play).After(0.3, Play);

            void Play() => UIFxManager.Instance.GetSequence(describe(icon)).Play();
        }

        UIFxSequenceConfig Result(Rect icon, CurrencyItem item) => presets.GetRaceStatsRewardConfig(
            new ResultRow(icon.WorldCenter, icon.Size, Won(item)), item, bar.GetCurrencySlotPosition(item.CurrencyType),
            UIFxConfigStorage.GetIncrements(item, item.Price));

        UIFxSequenceConfig Pickup(Rect icon, CurrencyItem item, bool isBurst) => presets.GetRaceCurrencyConfig(
            icon.WorldCenter, item.LowerPrice, bar.GetCurrencySlotPosition(item.CurrencyType), isBurst, icon.Size,
            UIFxConfigStorage.GetIncrements(Won(item), item.LowerPrice));
    }

    public static void Accrual()
    {
        var stage = Stand.MakeStage();
        var goal = stage.AddIcon("coin", 120).Pin(At.TopRight, new(-200, -60));
        var emitter = stage.AddAccrualParticles("Accrual", Art.Icon("coin"), goal.Rect).Pin(At.Center);
        var buttons = stage.AddRow("Buttons", 24).Pin(At.Bottom, new(0, 60));
        foreach (var amount in new[] { 3, 100, 5000 })
            buttons.AddButton("Emit", ButtonColor.Secondary, $"{amount} coins").OnClick(() => emitter.CustomEmit(amount, oneToOne: false));
        buttons.AddButton("Stop", ButtonColor.Neutral, "Stop").OnClick(emitter.StopAnimation);
        emitter.Object.GetBelow<ParticleSystemStoppedReceiver>()!.ParticleSystemStopped += () => goal.Object.PunchScale(new(0.2f), 0.3f, 3);
        emitter.After(0.1, () => emitter.CustomEmit(1000, oneToOne: false));
    }

    static CurrencyItem Won(CurrencyItem item)
    {
        CurrencyManager.AddCurrency(item, updateBar: false);
        return item;
    }

    sealed record ResultRow(Vector2 IconItemPosition, Vector2 IconItemSize, CurrencyItem Reward) : IFlyingRewardView;
}
