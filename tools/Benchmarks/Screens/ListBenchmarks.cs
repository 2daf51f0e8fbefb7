using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Benchmarks;

/// <summary>Part cards that all get new values, refreshed in place and composed anew.</summary>
static class ListBenchmarks
{
    const int Cards = 60;

    public static IEnumerable<Benchmark> All =>
    [
        new("interface: refreshing 60 cards, against composing them", 0.18, () => Measure(Rounds.Ratio)),
        new("interface: components made by refreshing 60 cards", 0, () => Measure((refresh, _) => Rounds.ComponentsMadeBy(refresh))),
    ];

    /// <summary>Both ways end with a frame, in which only their own grid is seen.</summary>
    static double Measure(Func<Action, Action, double> measure)
    {
        using var host = new HeadlessHost(new("Benchmark", () => { }) { DataFolder = Path.GetTempPath() });
        var canvas = App.Scenes.Active.AddCanvas("Canvas");
        var kept = AddGrid("Kept").WithItems(AddCard);
        var anew = AddGrid("Anew");
        Sprite[] parts = [App.Assets.Sprite("parts/wheel_basic"), App.Assets.Sprite("parts/gyroscope"), App.Assets.Sprite("parts/wheel_big")];
        var round = 0;
        Refresh();
        return measure(Refresh, Compose);

        void Refresh()
        {
            CollectionInstantiator.Update<PartCard, int>(kept, Enumerable.Range(++round, Cards), Show);
            StepShowing(kept, anew);
        }

        void Compose()
        {
            foreach (var card in anew.Object.Children.ToArray()) card.DestroyNow();
            foreach (var number in Enumerable.Range(round, Cards)) Show(AddCard(anew), number);
            StepShowing(anew, kept);
        }

        void Show(PartCard card, int number)
        {
            card.Part = parts[number % parts.Length];
            card.Rarity = (RarityType)(number % 3);
            card.Level = $"Lv {number % 9 + 1}";
            card.Count = $"×{number % 7}";
            card.Progress = (number % 25, 20);
        }

        void StepShowing(Grid shown, Grid hidden)
        {
            (shown.Get<Group>()!.Alpha, hidden.Get<Group>()!.Alpha) = (1, 0);
            host.Step();
        }

        Grid AddGrid(string name)
        {
            var grid = canvas.AddGrid(name, new(176, 224), 8, columns: 12).Stretch();
            grid.Object.Add<Group>();
            return grid;
        }

        static PartCard AddCard(Component grid) => grid.AddPartCard("Card", width: 176);
    }
}
