using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A row of slabs that give way one by one.</summary>
/// <param name="joints">Where their tops meet, from left to right, in its own space.</param>
public sealed class FallingBridgeObst(Vector2[] joints, SlabKind kind, Rubble rubble, float shakeTime) : BaseObst
{
    readonly List<FallingBridgePartObst> partsList = [];
    AbstractMBAudioClip demolitionClip = NullMBAudioClip.Null;

    public Vector2 PartsCenter => partsList.Aggregate(Vector2.Zero, (sum, slab) => sum + slab.Object.Position) / partsList.Count;

    internal Crumbling Crumbling { get; private set; } = null!;

    /// <summary>Plays the crash, unless the last one still sounds.</summary>
    public void PlayDemolitionSound()
    {
        if (demolitionClip.Source is { IsPlaying: true }) return;
        demolitionClip = AudioManager.Instance.PlayEffectWithManualStop(AudioClipTypes.Sfx3D, AudioClipsEnum.RockDemolition, PartsCenter).Play();
    }

    public override void SetDefaultState()
    {
        demolitionClip.Stop(smooth: false);
        foreach (var slab in partsList) slab.SetDefaultState();
        base.SetDefaultState();
    }

    protected override void OnCreated()
    {
        Crumbling = new SceneObject("Crumbling", Object).Add(new Crumbling(rubble));
        foreach (var (left, right) in joints.Zip(joints.Skip(1)))
        {
            var slab = new SceneObject("Slab", Object) { LocalPosition = (left + right) / 2, LocalRotation = Angle.Of(right - left) }
                .Add(new FallingBridgePartObst(kind, rubble, Vector2.Distance(left, right), shakeTime));
            slab.SetParentBridge(this);
            partsList.Add(slab);
        }
    }

    protected override void OnDisabled() => demolitionClip.Stop(smooth: true);
}

/// <summary>What a bridge is made of.</summary>
public enum SlabKind { Wood, Stone, Floe, Biscuit }
