namespace Dunetrekka.Game;

/// <summary>Its lamp pulses and turns at night, until the cockpit is lost.</summary>
public sealed class RoverPartStarterCockpitSpecialPhysics : RoverPartBaseSpecialPhysics
{
    /// <summary>Seconds from bright to dark.</summary>
    const float LampAnimationTime = 2;

    /// <summary>It turns while it is dark, so that it lights the road whenever it shines.</summary>
    static readonly Curve lampEasing = Curve.Linear((0, 0), (0.1f, 0), (0.4f, 1), (1, 1));

    readonly List<(Light Light, float Intensity)> lights = [];
    Tween[] lampLightSequence = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        if (LightController.IsDay) return;
        AddLight(intensity: 0.5f, radius: 2.5f);
        var head = AddLight(intensity: 0.9f, radius: 8, spread: 50).Object;
        AddLight(intensity: 0.9f, radius: 8, spread: 50, turn: 180, head);
        lampLightSequence =
        [
            Tween.Value(1f, 0f, LampAnimationTime, Shine).Eased(Ease.InOutCubic).Looped(yoyo: true).BoundTo(this),
            head.TweenRotationBy(360, LampAnimationTime * 2).Eased(lampEasing).Delayed(LampAnimationTime / 2).Looped(),
        ];
    }

    protected override void OnPartLost()
    {
        foreach (var tween in lampLightSequence) tween.Kill();
        Shine(0);
    }

    Light AddLight(float intensity, float radius, float spread = 360, float turn = 0, SceneObject? holder = null)
    {
        var light = AddEffect("lamp", new Light { Color = Color.Hex("#FFE27A"), Radius = radius, Spread = spread }, holder);
        light.Object.LocalRotation = turn;
        lights.Add((light, intensity));
        return light;
    }

    void Shine(float share)
    {
        var glass = Part.Figure.Pictures["glass"];
        glass.Color = glass.Color.WithAlpha(share);
        foreach (var (light, intensity) in lights) light.Intensity = intensity * share;
    }
}
