namespace Dunetrekka.Game;

/// <summary>Its roof of ice shatters when something presses too hard on it.</summary>
public sealed class RoverPartIceCockpitSpecialPhysics : RoofedCockpitSpecialPhysics, IJointBreakListener
{
    /// <summary>Rough ground and hard landings load a joint with up to 800 N, a stone of 10 kg with over 3000.</summary>
    const float RoofJointsDurability = 5;

    public void OnJointBroken(Joint joint)
    {
        if (!RoofBroken && RoofJoints.Contains(joint)) SetDisabledState();
    }

    protected override void SetupProperties()
    {
        foreach (var joint in RoofJoints) joint.BreakForce = RoofJointsDurability * Part.Durability;
    }

    protected override void SetDisabledState()
    {
        base.SetDisabledState();
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, AudioClipsEnum.IceWallObstacleDestroy);
        foreach (var piece in Shards.Scatter(Part, Roof.Object.Name)) Clear(piece);
        Roof.Simulated = false;
    }
}
