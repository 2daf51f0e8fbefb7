namespace Dunetrekka.Game;

/// <summary>Whenever its object comes on, hides it until all pictures in it are drawn: nobody should see a driver without a head.</summary>
sealed class ShowsWhole : Component, IBeforeDraw
{
    Group group = null!;
    Task? drawing;

    public void BeforeDraw()
    {
        drawing ??= Curtain.Drawing(Object);
        group.Alpha = drawing.IsCompleted ? 1 : 0;
    }

    protected override void OnCreated() => group = Object.Add<Group>();

    protected override void OnEnabled()
    {
        group.Alpha = 0;
        drawing = null;
    }
}
