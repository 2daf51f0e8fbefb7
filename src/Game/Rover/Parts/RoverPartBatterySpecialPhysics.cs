using R3;

namespace Dunetrekka.Game;

/// <summary>Holds a share of the rover's energy, which is lost with it.</summary>
public class RoverPartBatterySpecialPhysics : RoverPartBaseSpecialPhysics
{
    public ReactiveProperty<float> Capacity { get; } = new();

    /// <summary>The pictures of what is in it; a frame that holds a charge has none.</summary>
    protected SpriteRenderer[] Charge { get; private set; } = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        Part.WhenLost(DisableBattery);
        if (BatteryViewRover.Of(Part) is { } cells) Charge = [.. cells.Object.GetAllBelow<SpriteRenderer>(), Part.Figure.Pictures["charge"]];
    }

    protected override void SetupProperties() => Capacity.Value = Part.GetProperty(RoverPartProperties.Capacity);

    protected virtual void DisableBattery(RoverPhysicsElement element)
    {
        Capacity.Value = 0;
        foreach (var picture in Charge) picture.Enabled = false;
    }
}
