using R3;

namespace Dunetrekka.Game;

/// <summary>Holds a share of the rover's energy, which is lost with it.</summary>
public class RoverPartBatterySpecialPhysics : RoverPartBaseSpecialPhysics
{
    const string Charge = "charge";

    public ReactiveProperty<float> Capacity { get; } = new();

    protected override void SetupProperties() => Capacity.Value = Part.GetProperty(RoverPartProperties.Capacity);

    protected override void OnPartLost()
    {
        Capacity.Value = 0;
        if (Part.Figure.Pictures.TryGetValue(Charge, out var charge)) charge.Enabled = false;
    }
}
