using System.Numerics;

namespace Dunetrekka.Engine.Tests.Assets;

/// <summary>What happens to pictures while somebody looks.</summary>
public sealed class ScreenTests : IDisposable
{
    public ScreenTests() => App.Start(
        new("Test", () => { }) { DataFolder = Path.Combine(AppContext.BaseDirectory, "data"), ScreenSize = new(1280, 1280) }, new SeenPlatform());

    public void Dispose() => App.Stop();

    [Fact]
    public void Pictures_follow_the_screen_without_ever_vanishing()
    {
        var sprite = App.Assets.Sprite("test/box");
        Assert.Equal(0, Alpha(sprite));
        Run(frames: 2);
        Assert.Equal((new(100, 50), 255), (PixelSize(sprite), Alpha(sprite)));

        for (var height = 1300; height <= 2560; height += 60)
        {
            App.Screen.Resize(new(1280, height));
            Run(frames: 1);
            Assert.Equal((new(100, 50), 255), (PixelSize(sprite), Alpha(sprite)));
        }
        Run(frames: 30);
        Assert.Equal((new(200, 100), 255), (PixelSize(sprite), Alpha(sprite)));
    }

    [Fact]
    public void New_pictures_pass_those_that_are_drawn_anew_and_outdated_ones_hold_nobody_up()
    {
        // Each takes all the room that a frame has for pictures.
        const int Count = 30, Detail = 8;
        var old = Enumerable.Range(0, Count).Select(number => App.Assets.Sprite("test/box", new($"{number}"), Detail)).ToList();
        Run(frames: Count + 3);
        foreach (var height in new[] { 1400, 1500, 1600 })
        {
            App.Screen.Resize(new(1280, height));
            Run(frames: 15);
        }

        var fresh = App.Assets.Sprite("test/box");
        Run(frames: 3);
        Assert.Equal((255, false), (Alpha(fresh), old.TrueForAll(IsSharp)));
        Run(frames: Count);
        Assert.True(old.TrueForAll(IsSharp));

        static bool IsSharp(Sprite sprite) => PixelSize(sprite) == new Vector2(100, 50) * Detail * 1600 / 1280;
    }

    [Fact]
    public void Pictures_that_are_shown_enlarged_become_sharp()
    {
        var canvas = App.Scenes.Active.Create("Canvas").Add<Canvas>();
        var image = canvas.AddImage("Box", App.Assets.Sprite("test/box")).Pin(At.Center);
        Run(frames: 3);
        Assert.Equal(new(100, 50), PixelSize(image.Sprite!));

        image.Rect.Size = new(300, 150);
        Run(frames: 3);
        Assert.Equal((new(300, 150), 255), (PixelSize(image.Sprite!), Alpha(image.Sprite!)));
    }

    [Fact]
    public void A_torn_picture_is_reported_and_shows_a_placeholder()
    {
        var errors = new List<string>();
        App.Log.Written += (_, text) => errors.Add(text);
        var share = 0f;
        var loading = App.Assets.LoadAsync(["test/torn", "test/box"], value => share = value);
        Run(frames: 4);

        Assert.Equal((true, 1), (loading.IsCompletedSuccessfully, share));
        Assert.Contains("test/torn", Assert.Single(errors));
        Assert.Equal(255, Alpha(App.Assets.Sprite("test/torn")));
    }

    [Fact]
    public void Large_pictures_go_when_nothing_holds_them()
    {
        var (kept, dropped) = (App.Assets.Sprite("test/box", detail: 20), Drop());
        Run(frames: 2);
        App.Assets.UnloadUnused();

        Assert.Null(dropped().Pixels);
        Assert.Equal(255, Alpha(kept));
        Assert.Same(kept, App.Assets.Sprite("test/box", detail: 20));

        // Away from this method, whose own variables would hold the sprite.
        static Func<Texture> Drop()
        {
            App.Assets.Sprite("test/box", detail: 15);
            Run(frames: 2);
            var texture = App.Assets.Sprite("test/box", detail: 15).Texture!;
            return () => texture;
        }
    }

    static void Run(int frames)
    {
        for (; frames > 0; frames--) Frame.Run(1f / Clock.FramesPerSecond);
    }

    /// <summary>Pixels from corner to corner of the picture, without the clear ones around it.</summary>
    static Vector2 PixelSize(Sprite sprite) => Vector2.Abs(PixelAt(sprite, Vector2.One) - PixelAt(sprite, Vector2.Zero));

    static int Alpha(Sprite sprite)
    {
        var middle = PixelAt(sprite, new(0.5f));
        return sprite.Texture!.Pixels![((int)middle.Y * sprite.Texture.Width + (int)middle.X) * 4 + 3];
    }

    static Vector2 PixelAt(Sprite sprite, Vector2 share)
    {
        var pixel = sprite.ToTexture(share) * new Vector2(sprite.Texture!.Width, sprite.Texture.Height);
        return new(MathF.Round(pixel.X, 2), MathF.Round(pixel.Y, 2));
    }

    sealed class SeenPlatform : Platform
    {
        public override DateTime UtcNow => DateTime.UnixEpoch;
        public override bool HasWallClock => false;
        public override bool HasScreen => true;
        public override void Show(DrawList picture, string? saveAs) { }
        public override void OpenLink(Uri address) { }
    }
}
