namespace Dunetrekka.Game;

/// <summary>Marks a part that holds others together.</summary>
public class RoverPartFrameSpecialPhysics : RoverPartBaseSpecialPhysics;
