namespace Dunetrekka.Game;

/// <summary>Runs for show.</summary>
public sealed class RoverPartEngineSpecialPhysics : RoverPartBaseSpecialPhysics
{
    Tween[] animations = [];

    public void DiasableAllAnimations()
    {
        foreach (var animation in animations) animation.Kill();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        var fan = Part.Figure.Pictures["fan"].Object.Parent!;
        var piston = PictureMotion.AddCause(Part.Figure.Pictures["piston"]);
        animations =
        [
            fan.TweenRotationBy(-360, 0.7f).Eased(Ease.Linear).Looped(),
            Tween.Value(0, -0.04f, 0.09f, height => piston.Offset = new(0, height)).Looped(yoyo: true).BoundTo(this),
        ];
    }

    protected override void OnPartLost() => DiasableAllAnimations();
}
