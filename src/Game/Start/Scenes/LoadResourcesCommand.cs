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
        await Rehearse(App.Scenes.Active);
        NotifyComplete();
    }

    /// <summary>What would stop the picture when it first comes into view.</summary>
    static async Task Rehearse(Scene scene)
    {
        await App.Assets.Reserve();
        Rehearsal.OfManyBatches();
        var renderers = scene.Objects.SelectMany(root => root.GetAllBelow<Renderer>(includeInactive: true));
        foreach (var renderer in renderers.Where(one => one.Shader is not null).ToList())
            await Rehearsal.Of(renderer.Shader!, (renderer as SpriteRenderer)?.Sprite?.Texture);
        if (TrackController.Instance.Generator is null) return;
        foreach (var ofLaterChunks in new[] { CrackShader.Create(), IceBlockObstacle.Ice, Shimmer.Veil }) await Rehearsal.Of(ofLaterChunks);
    }
}
