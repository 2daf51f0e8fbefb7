namespace Dunetrekka.Game;

/// <summary>The game's scenes. "_root" stays for the whole run, the others come and go beside it.</summary>
public static class GameScenes
{
    public const string Root = "_root", Loading = "loading", Uber = "uber";

    /// <summary>Shows an empty sky at once, and builds the rest behind it.</summary>
    public static async void Open()
    {
        _ = LocalServices.Instance;
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        App.Drawing.SortingLayers.OverInterface = DrawOrder.ConstructorDnD;
        App.Scenes.Register(new(Root, _ => { }));
        App.Scenes.Register(new(Loading, _ => { }));
        App.Scenes.Register(new(Uber, BuildUber));

        var root = App.Scenes.Load(Root);
        var game = root.Create("GameManager").Add<GameManager>();
        game.MainCamera = root.Create("MainCamera").Add(new Camera { Background = TitleScene.Dusk });
        game.MainCamera.Object.Add<AudioListener>();
        root.Create("ResolutionChangeChecker").Add<ResolutionChangeChecker>();
        const int FramesOfSky = 2;
        for (var i = 0; i < FramesOfSky; i++) await App.Work.NextFrame();

        Precompiler.Start(() => !game.FirstLaunchInSession, typeof(GameScenes).Assembly, typeof(LocalCloud.Cloud).Assembly);
        InlineIcons.Add();
        game.FaderController = FaderController.Make(root, isLoading: game.IsGDPRAccepted);
        root.Create("UIManager").Add<UIManager>();
        root.Create("UIFxManager").Add<UIFxManager>();
        root.Create("TutorialManager").Add<TutorialManager>();
        root.Create("AudioManager").Add<AudioManager>();
        game.GDPR();
    }

    static void BuildUber(Scene scene)
    {
        StandIn.DestroyAll();
        App.Scenes.Active = scene;
        AudioManager.Instance.BackgroundController.PrepareMusic();
        scene.Create("TrackController").Add<TrackController>();
        scene.Create("RoverConstructor").Add<RoverConstructor>();
        scene.Create("RoverBuilder").Add<RoverBuilder>();
        scene.Create("CameraManager").Add<CameraManager>();
        scene.Create("BackgroundParallax").Add<BackgroundParallax>();
        scene.Create("TouchInput").Add<TouchInput>();
    }
}
