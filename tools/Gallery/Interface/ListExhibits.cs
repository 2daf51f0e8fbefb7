using Dunetrekka.Game;
using R3;

namespace Dunetrekka.Gallery;

/// <summary>Lists that follow their data, each upright and sideways.</summary>
static class ListExhibits
{
    public static void Binding()
    {
        var halves = Stand.MakeStage().AddRow("Halves", 32, stretches: true).Stretch(new(48));
        AddRefreshed(AddHalf(halves, "Refreshed"));
        AddLive(AddHalf(halves, "Live"));
    }

    static void AddRefreshed((Arranger[] Lists, Stack Buttons) half)
    {
        foreach (var count in new[] { 0, 3, 12, 30 })
            half.Buttons.AddButton("Refresh", ButtonColor.Secondary, $"{count} items").Grow().OnClick(() => Refresh(count));
        Refresh(12);

        void Refresh(int count)
        {
            var numbers = Enumerable.Range(App.Random.Next(1, 50), count);
            foreach (var list in half.Lists) CollectionInstantiator.Update<Sign, int>(list, numbers, Show);
        }
    }

    static void AddLive((Arranger[] Lists, Stack Buttons) half)
    {
        var numbers = new ObservableList<int>(1, 2, 3);
        var next = numbers.Count;
        foreach (var list in half.Lists)
            new CollectionInstantiator<Sign, int>().EndWith(list).UpdateAndSubscribeReactive(list, numbers, (sign, number) =>
            {
                Show(sign, number);
                return Disposable.Empty;
            });

        AddButton("Add", () => numbers.Add(++next), needsItem: false);
        AddButton("Remove", () => numbers.RemoveAt(0));
        AddButton("Move", () => numbers.Move(0, numbers.Count - 1));
        AddButton("Replace", () => numbers[0] = ++next);
        AddButton("Reset", numbers.Clear);

        void AddButton(string text, Action change, bool needsItem = true) =>
            half.Buttons.AddButton(text, ButtonColor.Secondary, text).Grow().OnClick(() =>
            {
                if (!needsItem || numbers.Count > 0) change();
            });
    }

    static (Arranger[] Lists, Stack Buttons) AddHalf(Stack halves, string title)
    {
        var half = halves.AddColumn(title, 24, new(24), stretches: true).OnPanel().ShareRoom();
        half.AddLabel("Title", title, Texts.Section);
        var upright = half.AddScrollList("Upright").Grow().Rows.WithItems(rows => AddItem(rows).Sized(height: 90));
        var sideways = half.AddSidewaysList("Sideways").Sized(height: 240).Rows.WithItems(rows => AddItem(rows).Sized(width: 200));
        return ([upright, sideways], half.AddRow("Buttons", 12));
    }

    static Sign AddItem(Component list)
    {
        var item = list.AddRect("Item").OnLightPanel();
        return item.Object.Add(new Sign(item.AddLabel("Text", "", Texts.Section).Stretch()));
    }

    static void Show(Sign sign, int number) => sign.Text = $"Mission {number}";
}
