using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>The cargo of a mission: an item for each package, which is used while a copy for it stands on the grid.</summary>
public sealed class TaskListContainerUI : Component
{
    readonly SerialDisposable onElementActiveSubscriber = new();
    Label header = null!;
    Stack packages = null!;
    RoverConstructor? garage;

    public IReadOnlyList<PackageTaskItemUI> AvailablePackages { get; private set; } = [];

    public static TaskListContainerUI AddTo(Component parent)
    {
        var panel = parent.AddColumn("Cargo", 6, new(24, 12, 24, 18)).OnPanel();
        return panel.Object.Add(new TaskListContainerUI
        {
            header = panel.AddLabel("Header", "", Texts.Section with { Wraps = false }),
            packages = panel.AddRow("Packages", 16).WithItems(row => PackageTaskItemUI.AddTo(row, panel.Object.Rect!)),
        });
    }

    /// <param name="packageIds">One for each package, so that they may repeat.</param>
    public void SetItems(IEnumerable<string> packageIds)
    {
        garage = RoverConstructor.Instance;
        AvailablePackages = CollectionInstantiator.Update<PackageTaskItemUI, string>(packages, packageIds, (item, id) =>
        {
            item.SetData(id);
            item.PartMover.Count = 1;
        });
        if (IsRunning) OnEnabled();
    }

    /// <summary>Where on the screen a package returns to; none when no item misses it.</summary>
    public Vector2? GetTaskUiHomePosition(string partId) =>
        ItemsOf(partId).FirstOrDefault(item => !item.IsAvailable)?.PartImageRect;

    /// <summary>Lets as many items of a package be used as there are copies on the grid.</summary>
    public void UpdatePartLeftCount(string partId, int countOnGrid)
    {
        var items = ItemsOf(partId).ToList();
        var lacking = countOnGrid - items.Count(item => !item.IsAvailable);
        foreach (var item in items.FindAll(item => item.IsAvailable == lacking > 0).Take(Math.Abs(lacking))) item.Count = lacking > 0 ? 0 : 1;
    }

    public Dictionary<string, int> GetCargoRpdiOnGrid(IEnumerable<string> partIds) =>
        garage?.CountOfElementAsObservable.Where(copies => partIds.Contains(copies.Key)).ToDictionary() ?? [];

    protected override void OnEnabled()
    {
        header.Text = TextPresets.GetLocalization(InGameText.CARGOBOX_CONTAINER_HEADER);
        var ids = AvailablePackages.Select(item => item.PartpackageID).Distinct().ToList();
        var copies = GetCargoRpdiOnGrid(ids);
        foreach (var id in ids) UpdatePartLeftCount(id, copies.GetValueOrDefault(id));
        onElementActiveSubscriber.Disposable = garage?.CountChanges.Subscribe(change => UpdatePartLeftCount(change.Id, change.Count));
    }

    protected override void OnDisabled() => onElementActiveSubscriber.Disposable = null;

    IEnumerable<TaskPartMoverUI> ItemsOf(string partId) =>
        AvailablePackages.Where(item => item.PartpackageID == partId).Select(item => item.PartMover);
}
