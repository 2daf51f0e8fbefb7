namespace Dunetrekka.Game;

/// <summary>Fills the batteries.</summary>
public sealed class EnergyLootObst : BoundToRoverLootObst
{
    public EnergyLootObst() : base("energy_cell") => CollectAudioEffect = AudioClipsEnum.EnergyCollect;

    public override Type ClassType => typeof(EnergyLootObst);
}
