namespace Dunetrekka.Game;

/// <summary>Makes an endless mission the current one.</summary>
public sealed class SetFarmingMissionCommand(string targetMissionID) : BaseCommand
{
    protected override void ExecInternal() => CoreData.BasicUserProgress!.ChangeFarmingMission(targetMissionID, NotifyComplete);
}
