namespace Dunetrekka.Game;

/// <summary>The cells on a battery of the rover.</summary>
public sealed class BatteryViewRover : BatteryView<SpriteRenderer>
{
    const string CellPrefix = "cell";

    /// <summary>Makes a gauge of the pictures "cell1", "cell2" and so on; none for a part that has no such pictures.</summary>
    public static BatteryViewRover? Of(RoverPhysicsElement part)
    {
        if (!part.Figure.Pictures.ContainsKey(CellPrefix + 1)) return null;
        var cells = new SceneObject("Cells", part.Object);
        foreach (var (name, picture) in part.Figure.Pictures)
        {
            if (!name.StartsWith(CellPrefix)) continue;
            picture.Object.SetParent(cells, keepPlace: false);
            picture.Object.Add<PingPongAnimation>();
        }
        return cells.Add<BatteryViewRover>();
    }

    protected override void SetAlpha(SpriteRenderer target, float alpha) => target.Color = target.Color.WithAlpha(alpha);

    protected override void OnStart() => FollowEnergy().EndWith(this);
}
