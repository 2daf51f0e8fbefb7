namespace Dunetrekka.Engine.Tests.Interface;

static class TestArea
{
    /// <summary>Something for the pointer to hit, standing at the bottom of its parent.</summary>
    public static SceneObject Add(string name, SceneObject parent, float x, float width, float height) =>
        new SceneObject(name, parent).Add<NonDrawingGraphicUI>().Pin(At.BottomLeft, new(x, 0), new(width, height)).Object;
}
