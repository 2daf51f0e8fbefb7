namespace Dunetrekka.Game;

/// <summary>The game's scenes. "_root" stays for the whole run, the others come and go beside it.</summary>
public static class GameScenes
{
    public const string Root = "_root", Loading = "loading", Uber = "uber";

    public static void Open()
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        InlineIcons.Add();
        App.Scenes.Register(new(Root, BuildRoot));
        App.Scenes.Register(new(Loading, _ => { }));
        App.Scenes.Register(new(Uber, BuildUber));
        App.Scenes.Load(Root);
        GameManager.Instance.GDPR();
    }

    static void BuildRoot(Scene scene)
    {
        var game = scene.Create("GameManager").Add<GameManager>();
        game.MainCamera = scene.Create("MainCamera").Add<Camera>();
        game.FaderController = FaderController.Make(scene, isLoading: game.IsGDPRAccepted);
        scene.Create("UIManager").Add<UIManager>();
    }

    static void BuildUber(Scene scene)
    {
        App.Scenes.Active = scene;
        PlaygroundRace.Build(GameManager.Instance.MainCamera);
    }
}
