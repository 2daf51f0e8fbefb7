namespace Dunetrekka.Game;

/// <summary>One package to deliver.</summary>
public sealed class PackageTaskItemUI(TaskPartMoverUI partMover) : Component
{
    const float Width = 124;

    public TaskPartMoverUI PartMover => partMover;

    public string PartpackageID => partMover.PartId;

    public static PackageTaskItemUI AddTo(Component parent, Rect panel)
    {
        var root = parent.AddRect("Package").Sized(Width, Width * PartCard.Height / PartCard.Width);
        var mover = root.Object.Add(new TaskPartMoverUI { Card = root.AddPartCard("Card", width: Width), ItemsPanelRect = panel });
        return root.Object.Add(new PackageTaskItemUI(mover));
    }

    public void SetData(string packageId) => partMover.Initialize(packageId);
}
