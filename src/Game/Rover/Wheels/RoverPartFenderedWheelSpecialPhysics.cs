namespace Dunetrekka.Game;

/// <summary>A wheel with a mudguard.</summary>
public sealed class RoverPartFenderedWheelSpecialPhysics : RoverPartWheelSpecialPhysics
{
    protected override void OnCreated()
    {
        base.OnCreated();
        Part.Figure.Bodies["fender"].Add(new BaseFenderFX(MainWheel.WheelComponent));
    }
}
