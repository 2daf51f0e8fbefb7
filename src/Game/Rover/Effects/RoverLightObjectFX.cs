namespace Dunetrekka.Game;

/// <summary>Lets a light of a part shine at night, as long as the rover has the part.</summary>
public sealed class RoverLightObjectFX(Light light) : BasePartFX
{
    protected override void OnCreated() => Part.WhenLost(_ => light.Enabled = false);

    protected override void OnEnabled() => light.Enabled = !LightController.IsDay && Part.ElementState == ElementStates.Enabled;
}
