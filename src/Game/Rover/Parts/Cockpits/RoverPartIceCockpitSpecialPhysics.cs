namespace Dunetrekka.Game;

/// <summary>Its roof of ice shatters when something presses too hard on it.</summary>
public sealed class RoverPartIceCockpitSpecialPhysics : RoofedCockpitSpecialPhysics, IJointBreakListener
{
    /// <summary>Rough ground and hard landings load a joint with up to 800 N, a stone of 10 kg with over 3000.</summary>
    const float RoofJointsDurability = 5;

    public void OnJointBroken(Joint joint)
    {
        if (RoofJoints.Contains(joint)) Shatter();
    }

    /// <summary>What is screwed to the roof loses its hold too.</summary>
    public override void SetDisabledState()
    {
        base.SetDisabledState();
        foreach (var link in Part.NearElements.Keys.Where(link => link.Object == Roof.Object).ToArray())
            if (!link.IsDestroyed) Part.OnJointBroken(link);
        Roof.Simulated = false;
    }

    /// <summary>Lets the roof fly in pieces, which pass through the pilot and the rover.</summary>
    public void ExplodeBrokenParts()
    {
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, AudioClipsEnum.IceWallObstacleDestroy);
        foreach (var piece in Shards.Scatter(Part, Roof.Object.Name)) Drop(piece);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Part.PartWasBroken += _ => Shatter();
    }

    protected override void SetupProperties()
    {
        foreach (var joint in RoofJoints) joint.BreakForce = RoofJointsDurability * Part.Durability;
    }

    void Shatter()
    {
        if (RoofBroken) return;
        SetDisabledState();
        ExplodeBrokenParts();
    }
}
