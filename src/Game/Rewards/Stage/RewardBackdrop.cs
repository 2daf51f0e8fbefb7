using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The violet stage of the reward windows, with rays in the colour of what is shown.</summary>
public sealed class RewardBackdrop : Component
{
    const float RaysAlpha = 0.3f, Paleness = 0.3f, TintSeconds = 0.35f, ConfettiScale = 130;
    static readonly Vector2 LeftCannon = new(-1000, -680);

    Graphic rays = null!;
    Tween? tint;

    /// <summary>Shoots up from both lower corners.</summary>
    public ParticleSystem Confetti { get; private set; } = null!;

    /// <param name="reward">Anything else gives gold.</param>
    public void LightFor(object? reward)
    {
        tint?.Kill();
        tint = rays.TweenColor(RaysFor(reward), TintSeconds).InRealTime();
    }

    public void Clear()
    {
        tint?.Kill();
        rays.Color = RaysFor(null);
        Confetti.StopAndClear();
    }

    internal void Compose()
    {
        this.AddImage("Ground", RewardArt.Named("stage")).Stretch().CatchesPointer = true;
        rays = this.AddRays("Rays", RaysFor(null)).Pin(At.Center, new(0, 60), new(2900));
        this.AddHalo("Heart", Color.Hex("#E3C4F5")).Pin(At.Center, new(0, 60), new(700));
        this.AddHexagons("Hexagons").Object.Add(new Group { Alpha = 0.5f });
        Confetti = this.AddParticles("Confetti", Cannon(degrees: 68), ConfettiScale, LeftCannon);
        Confetti.AddParticles("Right", Cannon(degrees: 112), 1, new(-2 * LeftCannon.X / ConfettiScale, 0));
    }

    static ParticleSettings Cannon(float degrees) =>
        ParticleEffects.Confetti() with { Shape = EmitterShape.Cone(degrees, 50), Speed = (8, 38) };

    static Color RaysFor(object? reward) => Color.Lerp(reward switch
    {
        CurrencyUIAdapter money => SpriteHelperUI.Instance.GetCurrencyColor(money.CurrencyData.CurrencyType),
        PartCardUIAdapter cards => SpriteHelperUI.Instance.GetRarityColor(RoverPartsManager.Instance.GetGameItemByID(cards.ID).Rarity),
        SkinUIAdapter or RoverPilotSkinDataItem => Colors.Secondary,
        GameLocationDataItem planet => planet.PlanetColor,
        _ => Colors.Reward,
    }, Color.White, Paleness).WithAlpha(RaysAlpha);
}
