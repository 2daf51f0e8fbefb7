namespace Dunetrekka.Game;

public sealed class CheckpointLamp : Component
{
    const float FadeTime = 0.25f, EnableLightIntensity = 1, Reach = 2.2f;

    SpriteRenderer dark = null!, lit = null!;
    Light light = null!;
    Tween? fadeTween, lightTween;

    public void Enable()
    {
        lit.Object.Active = light.Object.Active = true;
        Fade(1);
        fadeTween!.OnComplete(() => dark.Object.Active = false);
    }

    public void Disable()
    {
        dark.Object.Active = true;
        Fade(0);
        fadeTween!.OnComplete(() => lit.Object.Active = false);
        lightTween!.OnComplete(() => light.Object.Active = false);
    }

    protected override void OnCreated()
    {
        dark = Object.AddWorldPicture("checkpoint_lamp#off", order: 5);
        lit = Object.AddWorldPicture("checkpoint_lamp#on", order: 6);
        lit.Color = Color.White.WithAlpha(0);
        light = new SceneObject("Light", Object) { Active = false }
            .Add(new Light { Color = Color.Hex("#7FA83A"), Intensity = 0, Radius = Reach });
    }

    void Fade(float share)
    {
        fadeTween?.Kill();
        lightTween?.Kill();
        fadeTween = lit.TweenAlpha(share, FadeTime).BoundTo(this);
        lightTween = Tween.To(() => light.Intensity, value => light.Intensity = value, share * EnableLightIntensity, FadeTime).BoundTo(this);
    }
}
