namespace Dunetrekka.Game;

/// <summary>Makes a campaign mission the current one.</summary>
public sealed class SetCompanyMissionCommand(string targetMissionID) : BaseCommand
{
    protected override void ExecInternal() => CoreData.BasicUserProgress!.ChangeCompanyMission(targetMissionID, NotifyComplete);
}

/// <summary>Makes an endless mission the current one.</summary>
public sealed class SetFarmingMissionCommand(string targetMissionID) : BaseCommand
{
    protected override void ExecInternal() => CoreData.BasicUserProgress!.ChangeFarmingMission(targetMissionID, NotifyComplete);
}
