/*
 * Plays the rover's booster, skid and impact sounds. Boosters share one loop, kept going by a
 * count of those that fire. Skidding shares one voice, which callers keep alive by reporting the
 * skid again before its time runs out in Update. Impacts are one-shots, with volume taken from
 * speed and clip from what was hit.
 */
using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The sounds of the rover that races, but for its engine.</summary>
public sealed class RoverAudioController : Component, IUpdate
{
    const float SkidTime = 0.1f, SkidVolume = 0.2f, Fade = 0.2f;

    readonly Voice? boost = AudioManager.Instance.Loop(AudioClipTypes.Sfx, AudioClipsEnum.BoostActive);
    int activeBoosters;
    Voice? skid;
    AudioClipsEnum skidClip;
    float skidTime;

    /// <summary>A booster begins to fire. Every start needs its stop.</summary>
    public void BoostStart()
    {
        // Only the first booster starts the loop; further ones just raise the count.
        if (activeBoosters++ == 0) boost?.Play();
    }

    public void BoostStop()
    {
        // With two boosters firing, the first stop leaves 1 and the loop goes on; the second fades
        // it out.
        if (--activeBoosters == 0) boost?.Stop(Fade);
    }

    /// <summary>A wheel skids; to be called again while it does.</summary>
    public void AddWheelSkidTime(AudioClipsEnum clip)
    {
        skidTime = SkidTime;
        // The same clip only has its time renewed, so the loop isn't restarted at every call.
        if (skidClip == clip) return;
        skid?.Stop(Fade);
        skidClip = clip;
        skid = AudioManager.Instance.Loop(AudioClipTypes.Sfx, clip);
        skid?.Volume = SkidVolume;
        skid?.Play();
    }

    public void PlayPartHitEffect(SpecialAudioFX effectType, Collider other, Vector2 relativeVelocity, Vector2? position = null)
    {
        // A wheel counts vertical speed alone: silent up to 4, full volume at 15. Other parts
        // count the whole speed: silent below 5, 0.2 at 5, full volume at 13.
        var volume = effectType == SpecialAudioFX.WheelGroundHit
            ? (MathF.Abs(relativeVelocity.Y) - 4) / 11
            : relativeVelocity.Length() < 5 ? 0 : (relativeVelocity.Length() - 5) / 10 + 0.2f;
        if (volume > 0) AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, HitClip(other.Object), volume, position);
    }

    public void Update()
    {
        if (skidClip == AudioClipsEnum.None || (skidTime -= App.Time.Delta) > 0) return;
        skid?.Stop(Fade);
        (skid, skidClip) = (null, AudioClipsEnum.None);
    }

    public void StopRoverSounds()
    {
        boost?.Stop(Fade);
        skid?.Stop(Fade);
    }

    protected override void OnDisabled() => StopRoverSounds();

    /// <summary>
    /// Fluid is tested first, so it wins over the biome.
    /// </summary>
    static AudioClipsEnum HitClip(SceneObject other) => TrackController.Instance.Biome switch
    {
        _ when other.IsFluid() => AudioClipsEnum.PartLiquidHit,
        BiomeType.Ice when other.IsTerrain() => AudioClipsEnum.PartSnowHit,
        BiomeType.Sand when other.IsTerrain() => AudioClipsEnum.PartSandHit,
        _ => AudioClipsEnum.PartGroundHit,
    };
}
