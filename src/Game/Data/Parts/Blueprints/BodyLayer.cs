namespace Dunetrekka.Game;

/// <summary>What a body is to others that meet it, as the number of its objects' layer.</summary>
public enum BodyLayer
{
    WheelElement = LayerPresets.RoverPhysicWheelElements,
    Track = LayerPresets.RoverPhysicTracks,
    Fender = LayerPresets.RoverPhysicFender,
    Part = LayerPresets.RoverPhysicParts,
    Wheel = LayerPresets.RoverPhysicWheels,
    Pilot = LayerPresets.Hero,
}
