namespace Dunetrekka.Game;

/// <summary>A campaign as a zigzag of numbered buttons, in the middle of its width.</summary>
public sealed class PlanetPathControllerUI(Rect paths) : Component
{
    const float SpaceX = 80, SpaceY = 20, BorderElementExtraSpace = 36;

    public IReadOnlyList<MissionButtonUI> MissionButtons { get; private set; } = [];

    public static PlanetPathControllerUI AddTo(Component parent, float width)
    {
        var root = parent.AddRect("Missions").Sized(width, 320);
        var paths = root.AddRect("Paths").Stretch().WithItems(NextMissionPathUI.AddTo);
        return root.WithItems(MissionButtonUI.AddTo).Object.Add(new PlanetPathControllerUI(paths));
    }

    public void Init(IReadOnlyList<GameMissionDataItem> missionsData)
    {
        MissionButtons = CollectionInstantiator.Update(this, missionsData.Index(),
            (MissionButtonUI button, (int Index, GameMissionDataItem Mission) stop) =>
                button.Initialize(stop.Index, stop.Mission, isLast: stop.Index == missionsData.Count - 1),
            [paths]);
        if (MissionButtons.Count > 0) PlaceButtons();
        CollectionInstantiator.Update(paths, MissionButtons.Zip(MissionButtons.Skip(1)),
            (NextMissionPathUI path, (MissionButtonUI From, MissionButtonUI To) ends) => path.InitPath(ends.From, ends.To));
    }

    void PlaceButtons()
    {
        var size = MissionButtons[0].Object.Rect!.Size;
        var count = MissionButtons.Count;
        var x = size.X / 2 + (Object.Rect!.Width - (count * size.X + (count - 1) * SpaceX + 2 * BorderElementExtraSpace)) / 2;
        for (var i = 0; i < count; i++, x += size.X + SpaceX)
        {
            var isLast = i == count - 1;
            if (i == 1 || isLast) x += BorderElementExtraSpace;
            var side = i == 0 || isLast ? 0 : i % 2 == 1 ? 1 : -1;
            MissionButtons[i].Object.Rect!.AnchoredPosition = new(x, side * (size.Y + SpaceY) / 2);
        }
    }
}
