namespace Dunetrekka.Game;

/// <summary>The band of a part that is only shown, as a ghost's are: it runs as far as somebody turns the main wheel.</summary>
public sealed class RoverShadowTrackItem(Figure figure) : Component, IBeforeDraw
{
    readonly SceneObject wheel = figure.Bodies["wheel"];
    ChainRenderer band = null!;
    float oldRotation;

    /// <summary>Runs before its band.</summary>
    public override int Order => -1;

    public void BeforeDraw()
    {
        if (App.Time.Delta == 0) return;
        band.Speed = Angle.ToRadians(Angle.Between(oldRotation, wheel.LocalRotation)) / App.Time.Delta;
        oldRotation = wheel.LocalRotation;
    }

    protected override void OnCreated()
    {
        band = Object.Add(new ChainRenderer(figure));
        oldRotation = wheel.LocalRotation;
    }
}
