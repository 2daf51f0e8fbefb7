using System.Numerics;

namespace Dunetrekka.Game.Tests.UI;

/// <summary>Compares what can be clicked with what can be seen, all over the screen.</summary>
static class Reach
{
    const float Step = 16;

    /// <summary>Of a button: tabs reach behind the panel on which they stand.</summary>
    const float BearableShare = 0.2f;

    /// <summary>Buttons that something which is no button keeps from the pointer, and windows that let it through.</summary>
    public static IEnumerable<string> Faults() => DeadButtons().Concat(LeakyWindows()).Distinct();

    static IEnumerable<string> DeadButtons() =>
        from button in App.Scenes.FindAll<CustomButton>()
        where ViewOf(button) is not null
        let onTop = HitsIn(button.Object.Rect!.WorldArea).Where(hits => hits.Exists(hit => IsIn(hit, button))).Select(hits => hits[0]).ToArray()
        let inTheWay = Array.FindAll(onTop, hit => !IsIn(hit, button) && ViewOf(hit) == ViewOf(button) && !IsForClicks(hit))
        where inTheWay.Length > onTop.Length * BearableShare
        select $"{inTheWay[0].Object.Name} lies over the button {button.Object.Name}";

    static IEnumerable<string> LeakyWindows()
    {
        foreach (var popup in App.Scenes.FindAll<Popup>())
            foreach (var hits in HitsIn(popup.Frame.Rect.WorldArea))
                if (IsIn(hits[0], popup) && !IsIn(hits[0], popup.Frame)) yield return $"{popup.Object.Parent!.Name} lets clicks through its frame";
        foreach (var scene in App.Scenes.FindAll<TitleScene>())
            foreach (var hits in HitsIn(new(Vector2.Zero, App.Screen.Size)))
                if (!hits.Exists(hit => IsIn(hit, scene))) yield return "The title lets clicks through";
        if (App.Scenes.FindAll<UIManager>().FirstOrDefault() is not { HasOpenWindow: true } ui) yield break;
        foreach (var hits in HitsIn(new(Vector2.Zero, App.Screen.Size)))
            if (ViewOf(hits[0]) is { } view and not (WindowUI or RaceScreen)) yield return $"{view.Object.Name} hears clicks through a window";
    }

    /// <summary>What the pointer would hit, topmost first, at points all over an area of the screen.</summary>
    static IEnumerable<List<Graphic>> HitsIn(Bounds area)
    {
        List<Graphic> hits = [];
        for (var y = area.Min.Y + Step / 2; y < area.Max.Y; y += Step)
            for (var x = area.Min.X + Step / 2; x < area.Max.X; x += Step)
            {
                App.Interface.HitsAt(new(x, y), hits);
                if (hits.Count > 0) yield return hits;
            }
    }

    static bool IsForClicks(Component piece) =>
        piece.Object.Above().Any(item => item.Components.Any(one => one is IPointerClick or IPointerDown));

    static ViewUI? ViewOf(Component piece) => piece.Object.GetAbove<ViewUI>();

    static bool IsIn(Component piece, Component outer) => piece.Object.Above().Contains(outer.Object);

    static IEnumerable<SceneObject> Above(this SceneObject piece)
    {
        for (var item = piece; item is not null; item = item.Parent) yield return item;
    }
}
