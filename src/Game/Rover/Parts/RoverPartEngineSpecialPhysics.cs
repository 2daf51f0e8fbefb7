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
        var piston = Part.Figure.Pictures["piston"].Object;
        animations =
        [
            fan.TweenRotationBy(-360, 0.7f).Eased(Ease.Linear).Looped(),
            piston.TweenLocalPositionY(-0.04f, 0.09f).Looped(yoyo: true),
        ];
    }

    protected override void OnPartLost() => DiasableAllAnimations();
}
