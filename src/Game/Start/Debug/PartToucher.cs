namespace Dunetrekka.Game;

/// <summary>Takes the rover apart where it is clicked, while a mode for that is on.</summary>
public sealed class PartToucher : Component, IUpdate
{
    readonly List<Graphic> inFront = [];
    readonly List<Collider> found = [];

    public void Update()
    {
        var isOn = RoverPhysicsElement.DestructionMode || RoverPhysicsElement.DisconnectionMode;
        if (!isOn || !App.Input.Primary.WentDown) return;
        var point = App.Input.Primary.Position;
        App.Interface.HitsAt(point, inFront);
        if (inFront.Count > 0) return;
        App.Physics.FindAt(GameManager.Instance.MainCamera.ScreenToWorld(point), found);
        found.Select(collider => collider.Object.GetAbove<RoverPhysicsElement>()).FirstOrDefault(part => part is not null)?.Touch();
    }
}
