namespace Dunetrekka.Engine;

/// <summary>Catches the pointer and draws nothing.</summary>
public sealed class HitArea : Graphic
{
    public override void Draw(DrawList list, in DrawState place, Color color) { }
}
