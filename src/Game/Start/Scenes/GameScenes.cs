namespace Dunetrekka.Game;

/// <summary>Builds the game's scenes.</summary>
public static class GameScenes
{
    /// <summary>Shows an empty sky at once, and builds the rest behind it.</summary>
    public static async void Open()
    {
        _ = LocalServices.Instance;
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        App.Drawing.SortingLayers.OverInterface = DrawOrder.ConstructorDnD;
        App.Scenes.Register(new(SceneNames.Root, _ => { }));
        App.Scenes.Register(new(SceneNames.Loading, _ => { }));
        App.Scenes.Register(new(SceneNames.Uber, BuildUber));

        var root = App.Scenes.Load(SceneNames.Root);
        var game = root.Create("GameManager").Add<GameManager>();
        game.MainCamera = root.Create("MainCamera").Add(new Camera { Background = TitleScene.Dusk });
        game.MainCamera.Object.Add<AudioListener>();
        root.Create("ResolutionChangeChecker").Add<ResolutionChangeChecker>();
        const int FramesOfSky = 2;
        for (var i = 0; i < FramesOfSky; i++) await App.Work.NextFrame();

        Precompiler.Start(() => !game.FirstLaunchInSession, typeof(GameScenes).Assembly, typeof(LocalCloud.Cloud).Assembly);
        InlineIcons.Add();
        game.FaderController = FaderController.Make(root, isLoading: game.IsGDPRAccepted);
        game.LoadingScreen.HelpWanted += () => SDKManager.Instance.Get<SupportChatSDK>()?.ShowConversation();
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
