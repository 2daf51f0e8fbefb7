namespace Dunetrekka.Game;

/// <summary>Brings the current mission's track and background into the scene.</summary>
public sealed class LoadResourcesCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        var mission = CoreData.BasicUserProgress!.CurrentMission.DataItem;
        var resources = new ParallelCommand();
        resources.Add(new LoadTrackResourcesCommand(mission.PrefabName));
        resources.Add(new LoadBackgroundResourcesCommand(mission.BackgroundPrefabName));
        resources.AddCompleteHandler(_ =>
        {
            new InitParallaxParamsCommand(mission).Execute();
            ShowWhole();
        });
        resources.Execute();
    }

    async void ShowWhole()
    {
        await ResourcesManager.Instance.WaitForPictures(App.Scenes.Active);
        NotifyComplete();
    }
}
