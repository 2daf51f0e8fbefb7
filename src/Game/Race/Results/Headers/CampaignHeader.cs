using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The stars and the quality of a delivery, or the reason why there was none.</summary>
public sealed class CampaignHeader : Component, IHeader
{
    public const float STAR_PUNCH_DURATION = 0.3f, STAR_SHINE_SCALE = 1.25f, STAR_SHINE_DURATION = 0.2f;
    public const float HEADER_SHINE_DURATION = 0.2f, MISSION_INFO_DURATION = 0.2f;
    public const string LEVEL_FINISH_STARS_PREFIX = "LevelFinishStars_";

    const float WinHeight = 270, LoseHeight = 150, DeliverySeconds = 0.2f, ShineReach = 380, ParticleScale = 110;

    /// <summary>The stars are won in the middle of the window, and then rise to their place.</summary>
    const float StarsRise = 346, StarsRiseSeconds = 0.2f, StarsRest = 0.3f, StarsStartScale = 1.2f;

    readonly List<Tween> tweensToManualKill = [];
    RaceStatsWindowConfig lastConfig = null!;
    Rect winBlock = null!, loseBlock = null!, starsContainer = null!;
    Image[] starsBackgrounds = [], stars = [], backShines = [], frontShines = [];
    ScaleBumpAnimationUI backShineBump = null!, frontShineBump = null!;
    ParticleSystem[] particles = [];
    Sign delivery = null!, loseReason = null!, missionName = null!, packageDamage = null!, raceTime = null!;
    Image shine = null!, loseReasonImage = null!;
    Mask maskTextShineLine = null!;

    public void UpdateView(RaceStatsWindowConfig config)
    {
        lastConfig = config;
        var isFinish = config.EndReason == RaceEndReason.Finish;
        var isDamaged = config.PackageDamage > 0;
        winBlock.Object.Active = isFinish;
        loseBlock.Object.Active = !isFinish;
        this.Sized(height: isFinish ? WinHeight : LoseHeight);
        delivery.Text = config.StarsCount switch
        {
            1 => TextPresets.GetLocalization(InGameText.NORMAL_DELIVERY),
            2 => TextPresets.GetLocalization(InGameText.GOOD_DELIVERY),
            3 => TextPresets.GetLocalization(InGameText.EXELENT_DELIVERY),
            _ => "",
        };
        delivery.Label.Style = Texts.Title with { Size = isDamaged ? 48 : 68 };
        packageDamage.Object.Active = isFinish && isDamaged;
        raceTime.Object.Active = isFinish;
        packageDamage.Text = TextPresets.GetLocalization(InGameText.CARGO_DAMAGE_N, config.PackageDamage);
        raceTime.Text = $"{TextPresets.GetLocalization(InGameText.TIME_LABEL)} {TextFormatter.FormatDate(config.RaceTime)}";
        loseReasonImage.Sprite = ResultsKit.Picture(config.EndReason switch
        {
            RaceEndReason.FuelEmpty => "fuel_empty",
            RaceEndReason.MissingCargoOrPackage => "missing_package",
            RaceEndReason.PilotGaveUp => "gave_up",
            _ => "fail",
        });
        loseReason.Text = TextPresets.GetEnumValueLocalization(config.EndReason);
        missionName.Text =
            TextPresets.GetLocalization(InGameText.MISSION_N, GameLocationsManager.Instance.GetPositionInLocation(config.MissionID));
    }

    public List<Sequence> GetAtomicWinTweens()
    {
        Calm();
        var glory = new Sequence();
        WriteStars(glory);
        WriteDelivery(glory);
        WritePulses(glory);
        var info = new Sequence().Append(CurrencyManager.GetCurrency(CurrencyTypes.STARS).SyncBarBalance);
        return [glory, info.AppendFacts(MISSION_INFO_DURATION, missionName, packageDamage, raceTime)];
    }

    public List<Sequence> GetAtomicLoseTweens()
    {
        Calm();
        return [new Sequence().Append(loseBlock.Stamp()).AppendFacts(MISSION_INFO_DURATION, missionName)];
    }

    internal void Compose()
    {
        var facts = this.AddFacts();
        missionName = facts.AddFact("Mission", "flag");
        packageDamage = facts.AddFact("Damage", "cargo");
        raceTime = facts.AddFact("Time", "timer");

        winBlock = this.AddRect("Win").Stretch();
        starsContainer = winBlock.AddRect("StarsPlace").Pin(At.Top, new(0, 10), default).AddRect("Stars").Pin(At.Center, default, default);
        (backShines, backShineBump) = AddShines("BackShines", "star_rays", 1.9f, seconds: 1.1f);
        starsBackgrounds = AddThree(starsContainer, Art.Icon("star_empty"), 0.92f);
        stars = AddThree(starsContainer, Art.Icon("star"), 1);
        foreach (var star in stars) star.Object.Add(new UIMaterialPropertyHandler(EffectValue.Flash));
        (frontShines, frontShineBump) = AddShines("FrontShines", "star_glints", 1.2f, seconds: 0.7f);
        delivery = winBlock.AddHeadline("Delivery");
        maskTextShineLine = delivery.Label.Object.Add<Mask>();
        shine = delivery.Label.AddImage("Shine", Art.Kit("shine")).Pin(At.Center, default, new(120));
        particles =
        [
            winBlock.AddParticles("Stars", ResultsKit.StarBurst(), ParticleScale),
            winBlock.AddParticles("Confetti", ParticleEffects.Confetti() with { Shape = EmitterShape.Cone(90, 200, 2) }, ParticleScale),
        ];

        loseBlock = this.AddRect("Lose").Stretch();
        loseReasonImage = loseBlock.AddPicture("Picture", ResultsKit.Picture("fail"), 540).Pin(At.TopLeft, new(-606, -150));
        loseReason = loseBlock.AddHeadline("Reason", isGrey: true);
    }

    protected override void OnDisabled() => Calm();

    static Image[] AddThree(Component parent, Sprite sprite, float scale) => [.. Enumerable.Range(-1, 3).Select(side =>
    {
        var image = parent.AddPicture(sprite.Name, sprite, (side == 0 ? 250 : 200) * scale).Pin(At.Center, new(side * 250, side == 0 ? 12 : -16));
        image.Object.LocalRotation = -side * 12;
        return image;
    })];

    (Image[], ScaleBumpAnimationUI) AddShines(string name, string picture, float scale, float seconds)
    {
        var layer = starsContainer.AddRect(name).Stretch();
        return (AddThree(layer, ResultsKit.Picture(picture), scale),
            layer.Object.Add(new ScaleBumpAnimationUI { MaxScale = 1.06f, MaxScaleTime = seconds }));
    }

    void Calm()
    {
        foreach (var tween in tweensToManualKill) tween.Kill();
        tweensToManualKill.Clear();
        foreach (var system in particles) system.StopAndClear();
        backShineBump.Object.LocalScale = frontShineBump.Object.LocalScale = Vector2.One;
    }

    void WriteStars(Sequence sequence)
    {
        foreach (var background in starsBackgrounds) sequence.Insert(0, background.Appear(0, STAR_PUNCH_DURATION));
        for (var i = 0; i < stars.Length; i++)
        {
            stars[i].Object.Active = backShines[i].Object.Active = frontShines[i].Object.Active = false;
            if (i >= lastConfig.StarsCount) continue;
            var flash = stars[i].Get<UIMaterialPropertyHandler>()!;
            flash.SetFloat(1);
            sequence.AppendSounding(Enum.Parse<AudioClipsEnum>(LEVEL_FINISH_STARS_PREFIX + (i + 1)), new Sequence()
                .Append(stars[i].Appear(2, STAR_PUNCH_DURATION))
                .Join(backShines[i].Appear(0, STAR_PUNCH_DURATION))
                .Join(frontShines[i].Appear(0, STAR_PUNCH_DURATION))
                .Join(flash.DOValue(0, STAR_PUNCH_DURATION)));
        }
        starsContainer.AnchoredPosition = new(0, -StarsRise);
        starsContainer.Object.LocalScale = new(StarsStartScale);
        sequence.AppendInterval(StarsRest)
            .Append(starsContainer.TweenAnchoredY(0, StarsRiseSeconds).Eased(Ease.OutBack))
            .Join(starsContainer.Object.TweenScale(1, StarsRiseSeconds).Eased(Ease.OutBack));
    }

    void WriteDelivery(Sequence sequence)
    {
        var hasShine = !Enum.GetNames<AsianLanguages>().Contains(CoreData.BasicUserProfile?.UserLanguage);
        maskTextShineLine.Enabled = shine.Object.Active = hasShine;
        shine.Color = Color.White.WithAlpha(0);
        shine.Rect.AnchoredPosition = new(-ShineReach, 0);
        foreach (var system in particles) sequence.Append(system.Play);
        sequence.AppendSounding(AudioClipsEnum.UIFinishScreenGoodDelivery, delivery.Appear(0, DeliverySeconds));
        if (!hasShine) return;
        sequence.Append(shine.Rect.TweenAnchoredX(ShineReach, HEADER_SHINE_DURATION))
            .Join(shine.TweenAlpha(1, HEADER_SHINE_DURATION / 2))
            .Append(shine.TweenAlpha(0, HEADER_SHINE_DURATION / 2));
    }

    void WritePulses(Sequence sequence)
    {
        foreach (var light in backShines.Take(lastConfig.StarsCount).Concat(frontShines.Take(lastConfig.StarsCount)))
            sequence.Join(new Sequence()
                .Append(light.Object.TweenScale(STAR_SHINE_SCALE, STAR_SHINE_DURATION / 2))
                .Append(light.Object.TweenScale(1, STAR_SHINE_DURATION / 2)));
        sequence.Append(() =>
        {
            foreach (var bump in new[] { backShineBump, frontShineBump })
                tweensToManualKill.Add(bump.DoSizeAnimation(Ease.InOutQuad, Ease.InOutQuad).Looped(yoyo: true).BoundTo(this));
        });
    }
}
