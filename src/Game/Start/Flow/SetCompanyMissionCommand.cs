namespace Dunetrekka.Game;

/// <summary>Makes a campaign mission the current one.</summary>
public sealed class SetCompanyMissionCommand(string targetMissionID) : BaseCommand
{
    protected override void ExecInternal() => CoreData.BasicUserProgress!.ChangeCompanyMission(targetMissionID, NotifyComplete);
}
