namespace Dunetrekka.Engine;

/// <summary>Catches the pointer and draws nothing.</summary>
public sealed class NonDrawingGraphicUI : Graphic
{
    public override void Draw(DrawList list, in DrawState place, Color color) { }
}
