using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>The sounds of the rover that races, but for its engine.</summary>
public sealed class RoverAudioController(RoverBlackBox rover) : Component, IUpdate
{
    public const float AddSkidTime = 0.1f;
    public const float MinWheelGroundHitForce = 4, MaxWheelGroundHitForce = 15, VolumeAtMinWheelForce = 0;
    public const float MinPartGroundHitForce = 5, MaxPartGroundHitForce = 15, VolumeAtMinForce = 0.2f;

    const float SkidVolume = 0.2f;

    /// <summary>The pitch of a booster that begins to turn.</summary>
    const float LowestBoostPitch = 0.6f;

    readonly List<Thruster> boosters = [];

    AbstractMBAudioClip skid = NullMBAudioClip.Null, boost = NullMBAudioClip.Null, alarm = NullMBAudioClip.Null;
    AudioClipsEnum skidClip, otherSkidClip;
    float? skidTimeLeft;
    double otherSkidsUntil;
    Routine? alarmStart;

    static AudioManager Audio => AudioManager.Instance;

    static BiomeType Biome => ITrack.Current?.Biome ?? BiomeType.Terra;

    /// <summary>A booster begins to fire. Every start needs its stop. All share one sound, which follows the strongest.</summary>
    public void BoostStart(Thruster booster)
    {
        boosters.Add(booster);
        if (boosters.Count == 1) boost = Loop(AudioClipsEnum.BoostActive).Play();
        TuneBoost();
    }

    public void BoostStop(Thruster booster)
    {
        boosters.Remove(booster);
        if (boosters.Count == 0) Stop(ref boost);
    }

    /// <summary>
    /// A wheel skids; to be called again while it does. Another surface takes over at once, and stays while wheels skid on both.
    /// </summary>
    public void AddWheelSkidTime(AudioClipsEnum clipId)
    {
        if (clipId != skidClip || skidTimeLeft is null)
        {
            var gaveWay = skidTimeLeft is not null && clipId == otherSkidClip && App.Time.Now < otherSkidsUntil;
            otherSkidsUntil = App.Time.Now + AddSkidTime;
            if (gaveWay) return;
            otherSkidClip = skidClip;
            Stop(ref skid);
            skid = Loop(clipId).SetVolumeMultiply(SkidVolume).SetRandomStartTime().Play();
            skidTimeLeft = null;
            if (skid is NullMBAudioClip) return;
        }
        skidClip = clipId;
        skidTimeLeft = AddSkidTime;
    }

    public void PlayPartHitEffect(SpecialAudioFX effectType, Collider other, Vector2 relativeVelocity, Vector2? position = null)
    {
        var (speed, least, most, leastVolume) = effectType == SpecialAudioFX.WheelGroundHit
            ? (MathF.Abs(relativeVelocity.Y), MinWheelGroundHitForce, MaxWheelGroundHitForce, VolumeAtMinWheelForce)
            : (relativeVelocity.Length(), MinPartGroundHitForce, MaxPartGroundHitForce, VolumeAtMinForce);
        if (speed < least) return;
        if (effectType == SpecialAudioFX.PartGroundHit && speed > least) VibrationManager.Instance.Vibrate(VibrationTypes.Selection);
        var volume = (speed - least) / (most - least) + leastVolume;
        Audio.PlayAudioEffect(AudioClipTypes.Sfx, HitClip(other.Object), new() { Volume = volume, GlobalPosition = position });
    }

    public void StopRoverSounds()
    {
        Stop(ref skid);
        StopAlarm();
        Stop(ref boost);
    }

    public void Update()
    {
        TuneBoost();
        if (skid is NullMBAudioClip || (skidTimeLeft -= App.Time.Delta) >= 0) return;
        skidTimeLeft = null;
        Stop(ref skid);
    }

    protected override void OnCreated()
    {
        var game = GameModeManager.Instance;
        game.OnGameStateChangeAction += FollowState;
        Destroyed += () => game.OnGameStateChangeAction -= FollowState;
        rover.RealEnergy.Merge(rover.MaxEnergy).Subscribe(_ => CheckAlarm()).EndWith(this);

        void FollowState(GameModeState state, BaseGameModeStateContext? context) => CheckAlarm();
    }

    protected override void OnDisabled() => StopRoverSounds();

    void TuneBoost()
    {
        if (boost.Source is not { } voice) return;
        var strength = 0f;
        foreach (var booster in boosters) strength = MathF.Max(strength, booster.Loudness);
        voice.Volume = strength;
        voice.Pitch = float.Lerp(LowestBoostPitch, 1, strength);
    }

    void CheckAlarm()
    {
        var isWanted = rover.IsEnergyInRedZone && rover.RealEnergy.Value > 0 && GameModeManager.Instance.State == GameModeState.GAME_RUNING;
        if (isWanted) alarmStart ??= StartRoutine(SoundAlarmOnTheBeat(AlarmClip));
        else if (alarm is not NullMBAudioClip) StopAlarm();
    }

    /// <summary>An alarm is one bar of its planet's music.</summary>
    IEnumerator<Wait> SoundAlarmOnTheBeat(AudioClipsEnum clipId)
    {
        if (Audio.BackgroundController.CurrentSource is { } music && Audio.AudioClipsData.GetClip(clipId) is { Length: var bar })
            yield return Wait.Seconds(Math.Min(bar * Math.Ceiling(music.Time / bar), music.Sound.Length) - music.Time);
        alarm = Loop(clipId).Play();
    }

    void StopAlarm()
    {
        Stop(ref alarm);
        alarmStart?.Stop();
        alarmStart = null;
    }

    static AudioClipsEnum AlarmClip => Biome switch
    {
        BiomeType.Terra or BiomeType.Halloween => AudioClipsEnum.FuelLowTerra,
        BiomeType.Cave => AudioClipsEnum.FuelLowCave,
        BiomeType.Acid => AudioClipsEnum.FuelLowAcid,
        _ => AudioClipsEnum.FuelLowDefault,
    };

    static AudioClipsEnum HitClip(SceneObject other) => Biome switch
    {
        _ when other.IsFluid() => AudioClipsEnum.PartLiquidHit,
        BiomeType.Ice when other.IsTerrain() => AudioClipsEnum.PartSnowHit,
        BiomeType.Sand when other.IsTerrain() => AudioClipsEnum.PartSandHit,
        _ => AudioClipsEnum.PartGroundHit,
    };

    static AbstractMBAudioClip Loop(AudioClipsEnum clipId) => Audio.PlayEffectWithManualStop(AudioClipTypes.Sfx, clipId).SetLoop();

    static void Stop(ref AbstractMBAudioClip sound)
    {
        sound.Stop(smooth: true);
        sound = NullMBAudioClip.Null;
    }
}

/// <summary>What of a rover hits something.</summary>
public enum SpecialAudioFX
{
    WheelGroundHit = 0,
    PartGroundHit = 1,
}
