using System.Numerics;
using static Dunetrekka.Game.HeaderWithLinesAnimationUI;

namespace Dunetrekka.Game;

/// <summary>Says in a word how the race has ended, before the results come.</summary>
public sealed class PreFinishWindow : WindowUI
{
    const float IdleParticlesDelay = 0.2f, TextMaskDelay = 0.2f, ReadSeconds = 0.75f, TextContinueTapFadeTime = 0.4f;
    const float ParticleScale = 130;

    static readonly Vector2 BandPlace = new(0, 220);

    RaceStatsWindowConfig config = null!;
    HeaderWithLinesAnimationUI header = null!;
    FadeScaleAnimationUI headerMask = null!;
    LetterboxingAnimationUI letterboxing = null!;
    ParticleSystem onFinish = null!, onFinishIdle = null!, onNewRecord = null!;
    Button tapButton = null!;
    Label tapText = null!;
    Sequence? opening;

    /// <summary>Whether the player had time to read it, or has closed it.</summary>
    public bool IsOpenAnimationCompleted { get; private set; }

    protected override bool IsTrackable => false;

    bool IsRecord => config.IsWin && GameModeManager.Instance.CurrentUserActivityState == UserActivityGameState.Farming;

    bool IsPlanetComplete => config.EndReason == RaceEndReason.Finish
        && GameLocationsManager.Instance.GetLocationByMissionID(config.MissionID)?.CompanyMissions is [.., var last]
        && last.ID == config.MissionID;

    public override void SetWindowConfig(BaseWindowConfig config) => this.config = (RaceStatsWindowConfig)config;

    public override void Open(bool isForce = false)
    {
        tapButton.Interactable = false;
        PlayExtraOpenAnimation(IsRecord ? HeaderType.FarmingRecord : config.EndReason switch
        {
            RaceEndReason.Finish => HeaderType.Success,
            RaceEndReason.PilotGaveUp => HeaderType.Restart,
            _ => HeaderType.Fail,
        });
        IsOpenAnimationCompleted = false;
        base.Open(isForce);
    }

    public override void Close()
    {
        opening?.Kill();
        base.Close();
    }

    protected internal override void Compose()
    {
        var up = AddBar("Up", Edge.Top);
        var down = AddBar("Down", Edge.Bottom);
        letterboxing = Object.Add(new LetterboxingAnimationUI(up, down));
        var mask = this.AddRect("Mask").Stretch();
        headerMask = mask.Object.Add(new FadeScaleAnimationUI { StartScale = new(0.6f) });
        mask.AddRays("Rays", Colors.Reward.WithAlpha(0.5f)).Pin(At.Center, BandPlace, new(2000));
        header = this.AddResultHeader("Header");
        header.Object.Rect!.AnchoredPosition = BandPlace;
        onFinishIdle = this.AddParticles("Idle",
            ParticleEffects.Twinkle() with { Rate = 30, Shape = EmitterShape.Box(14, 5), Size = (0.3f, 0.7f) }, ParticleScale, BandPlace);
        onFinish = this.AddParticles("Finish",
            ParticleEffects.Confetti() with { Bursts = [new(160)], Shape = EmitterShape.Box(14, 1) }, ParticleScale, BandPlace);
        onNewRecord = this.AddParticles("Record", ResultsKit.StarBurst(), ParticleScale, BandPlace);
        header.OnStarExplosion += onNewRecord.Play;
        tapButton = this.AddChild<NonDrawingGraphicUI>("Tap").Stretch().Object.Add<Button>();
        tapText = this.AddLabel("Continue", "", Texts.Section).Dock(Edge.Bottom, 126);
        // The race goes on to the results by itself, so there is nothing to ask the player for.
        tapText.Object.Active = false;
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = header.Object.Rect! });

        Rect AddBar(string name, Edge edge) => this.AddColor(name, Colors.Sunk).Dock(edge, 0).Rect;
    }

    protected override void InitTextFields() =>
        tapText.Text = TextPresets.GetLocalization(config.EndReason == RaceEndReason.Finish ? InGameText.TAP_TO_GET : InGameText.TAP_TO_CONTINUE);

    void PlayExtraOpenAnimation(HeaderType headerType)
    {
        opening?.Kill();
        InitAnimationState();
        opening = new Sequence().InRealTime().BoundTo(this).OnKill(() => IsOpenAnimationCompleted = true);
        var text = IsRecord ? TextPresets.GetLocalization(InGameText.FARMING_NEW_RECORD)
            : IsPlanetComplete ? TextPresets.GetLocalization(InGameText.PLANET_COMPLETE)
            : TextPresets.GetEnumValueLocalization(config.EndReason);
        var words = header.GetAnimation(text, headerType);
        if (IsPlanetComplete)
        {
            words.OnComplete(onFinish.Play);
            opening.Insert(IdleParticlesDelay, onFinishIdle.Play)
                .Insert(0, letterboxing.GetAnimationSequence())
                .Append(headerMask.GetAnimationSequence().Delayed(TextMaskDelay));
        }
        var sound = IsRecord ? AudioClipsEnum.FarmingNewRecord : AudioClipsEnum.OpenRaceEndWindow;
        opening.Append(() => AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, sound))
            .Join(words)
            // Composed while the word stands still, the results don't stop the picture when they open.
            .Append(() => UIManager.Instance.GetWindowByType(UiWindows.RaceStats))
            .AppendInterval(ReadSeconds)
            .Append(() => tapButton.Interactable = true)
            .Append(tapText.TweenAlpha(1, TextContinueTapFadeTime));
    }

    void InitAnimationState()
    {
        letterboxing.SetInitialValues();
        headerMask.SetInitialValues();
        foreach (var particles in new[] { onFinish, onFinishIdle, onNewRecord }) particles.StopAndClear();
        tapText.Color = Color.White.WithAlpha(0);
    }
}
