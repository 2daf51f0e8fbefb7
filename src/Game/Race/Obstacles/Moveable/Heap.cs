namespace Dunetrekka.Game;

/// <summary>Loose things, its children, that wake together. They may keep still until the rover is near.</summary>
/// <param name="release">Metres before its object at which the cockpit sets them free; none if they are from the start.</param>
public sealed class Heap(float? release) : BaseObst, IFixedUpdate
{
    public override void SetDefaultState()
    {
        foreach (var thing in Object.GetAllBelow<MoveableObst>()) thing.SetDefaultState();
        base.SetDefaultState();
        Hold(release is not null);
    }

    public void FixedUpdate()
    {
        if (IsActive && RoverBlackBox.Instance?.CockpitPosition.Value.X > Object.Position.X - release) Hold(false);
    }

    void Hold(bool isHeld)
    {
        IsActive = isHeld;
        foreach (var thing in Object.GetAllBelow<MoveableObst>()) thing.Body.Kind = isHeld ? BodyKind.Static : BodyKind.Dynamic;
    }
}
