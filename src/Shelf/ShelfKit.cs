namespace Dunetrekka.Game;

public static partial class Kit
{
    /// <summary>A fountain of icons, each with a twinkle, that are pulled to a target.</summary>
    public static CurrencyAccrualParticlesControllerUI AddAccrualParticles(this Component parent, string name, Sprite icon, Rect target)
    {
        var place = parent.AddRect(name);
        var icons = new ParticleSettings
        {
            Sprites = [icon], Size = (64, 88), Lifetime = (1.5f, 1.8f), Speed = (500, 1500), Drag = 5, Rotation = (-20, 20),
            MovesWithObject = true,
        };
        var twinkles = icons with { Sprites = [App.Assets.Sprite("effects/twinkle")], Size = (130, 178) };
        var underlay = place.AddRect("Underlay").Object.Add(new ParticleSystem(twinkles));
        var main = place.AddRect("Icons").Object.Add(new ParticleSystem(icons));
        main.Object.Add<ParticleSystemStoppedReceiver>();
        return place.Object.Add(new CurrencyAccrualParticlesControllerUI
        {
            ParticleSystemTarget = main, ParticleSystemUnderlay = underlay, TargetTransform = target,
            EmitCountConverterCurve = Curve.Linear((1, 1), (5, 5), (100, 16), (5000, 40)), RandomSeed = true, MoveUnderlayParticles = true,
        });
    }
}
