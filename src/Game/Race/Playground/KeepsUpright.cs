namespace Dunetrekka.Game;

/// <summary>Turns with the part that carries the wheel instead of with the wheel, so that light stays at the top.</summary>
sealed class KeepsUpright : Component, IBeforeDraw
{
    public void BeforeDraw() => Object.Rotation = Object.Parent!.Parent!.Rotation;
}
