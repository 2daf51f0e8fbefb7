using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Dunetrekka.Engine;

/// <summary>The window with its graphics card, and the loop that runs the frames.</summary>
sealed class WindowLoop : Game
{
    const int LeastWidth = 640, LeastHeight = 360;

    readonly GameSetup setup;
    readonly OnlyWindow? only;
    WindowInput? input;
    Painter? painter;
    bool hasFocus = true, isMinimised;

    public WindowLoop(GameSetup setup, OnlyWindow? only)
    {
        this.setup = setup;
        this.only = only;
        Window.Title = setup.Title;
        Window.AllowUserResizing = true;
        IsMouseVisible = true;
        IsFixedTimeStep = false;
        InactiveSleepTime = TimeSpan.Zero;
        var graphics = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredBackBufferWidth = (int)setup.ScreenSize.X,
            PreferredBackBufferHeight = (int)setup.ScreenSize.Y,
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
        };
        graphics.PreparingDeviceSettings += (_, settings) =>
            settings.GraphicsDeviceInformation.PresentationParameters.RenderTargetUsage = RenderTargetUsage.PreserveContents;
    }

    protected override void LoadContent()
    {
        if (!NativeWindow.HasScreen) throw new InvalidOperationException("no screen was found");
        NativeWindow.SetLeastSize(Window.Handle, LeastWidth, LeastHeight);
        // The window begins smaller than asked for, and its first picture with it: let that one be an empty one.
        GraphicsDevice.Present();
        painter = new(GraphicsDevice);
        App.Start(setup, new WindowPlatform(painter, Window));
        input = new(Window);
        if (setup.Icon is not null) ShowIcon(setup.Icon);
    }

    protected override void Draw(GameTime _)
    {
        var seconds = App.Platform.WaitForFrame();
        TellChanges();
        if (!App.IsQuitting && only?.TakeCall() == true) NativeWindow.BringToFront(Window.Handle);
        if (isMinimised)
        {
            App.Reminders.ShowDue();
            if (App.IsQuitting) Exit();
            return;
        }

        var screen = Letterbox.Of(GraphicsDevice);
        var size = new System.Numerics.Vector2(screen.Width, screen.Height);
        if (size != App.Screen.Size) App.Screen.Resize(size);
        if (hasFocus) input!.Read(screenTop: screen.Y);
        else input!.Forget();
        if (input!.TakeFullScreenStroke()) NativeWindow.SwitchFullScreen(Window.Handle);
        for (var frame = 1; frame < setup.FramesPerPicture; frame++) Frame.Run(HeadlessHost.FrameTime, isShown: false);
        Frame.Run(setup.FramesPerPicture is null ? seconds : HeadlessHost.FrameTime);
        if (App.IsQuitting) Exit();
    }

    protected override void Dispose(bool disposing)
    {
        painter?.Dispose();
        base.Dispose(disposing);
    }

    async void ShowIcon(string name)
    {
        const float Size = 128;
        var file = App.Assets.PathOf($"art/{name}.svg");
        var icon = await App.Work.Run(() => VectorArt.Draw(File.ReadAllText(file), Size / VectorArt.ReadFrame(file).Size.Y).Pixels);
        NativeWindow.SetIcon(Window.Handle, icon);
    }

    void TellChanges()
    {
        if (hasFocus != IsActive) App.Focus(hasFocus = IsActive);
        var minimised = NativeWindow.IsMinimised(Window.Handle);
        if (isMinimised != minimised) App.Pause(isMinimised = minimised);
    }
}
