using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Dunetrekka.Benchmarks;

/// <summary>Sprites that move and turn, drawn through the engine and with the bare library. They need a screen, if a virtual one.</summary>
static class DrawingBenchmarks
{
    const int SpriteCount = 2000;
    const float SpriteSize = 0.4f;
    const int PixelsInMetre = 72;

    public static IEnumerable<Benchmark> All =>
    [
        new("drawing: 2000 moving sprites, against the bare library", 1.3, FrameRatio),
        new("drawing: bytes allocated in a frame with 2000 sprites", 1024, FrameBytes),
        new("drawing: start to first picture, against an empty window", 2, FirstPicture.Ratio),
    ];

    static double FrameRatio()
    {
        using var window = new Screen();
        using var sprites = new SpriteBatch(window.GraphicsDevice);
        using var texture = new Texture2D(window.GraphicsDevice, 64, 64);
        texture.SetData(MakePixels());
        window.Start();
        var (ours, bare) = (0, 0);
        return Rounds.Ratio(
            () =>
            {
                for (var i = 0; i < 10; i++) window.DrawFrame(ours++);
            },
            () =>
            {
                for (var i = 0; i < 10; i++) DrawBare(window, sprites, texture, bare++);
            });
    }

    static double FrameBytes()
    {
        using var window = new Screen();
        window.Start();
        var frame = 0;
        return Rounds.BytesOf(() => window.DrawFrame(frame++));
    }

    static void DrawBare(Screen window, SpriteBatch sprites, Texture2D texture, int frame)
    {
        window.GraphicsDevice.Clear(Microsoft.Xna.Framework.Color.Black);
        sprites.Begin();
        for (var i = 0; i < SpriteCount; i++)
        {
            var place = new Vector2(640, 360) + PlaceOf(i, frame) * PixelsInMetre;
            sprites.Draw(
                texture, place, null, Microsoft.Xna.Framework.Color.White, Angle.ToRadians(frame + i), new(32),
                SpriteSize * PixelsInMetre / 64, SpriteEffects.None, 0);
        }
        sprites.End();
        window.Finish();
    }

    static Vector2 PlaceOf(int sprite, int frame) =>
        new(MathF.Sin(sprite + frame * 0.01f) * 7, MathF.Cos(sprite * 0.7f + frame * 0.01f) * 4);

    static byte[] MakePixels()
    {
        var pixels = new byte[64 * 64 * 4];
        Array.Fill(pixels, (byte)200);
        return pixels;
    }

    /// <summary>Opens no sound card, whose library would write into the table.</summary>
    sealed class SilentPlatform(Painter painter) : Platform
    {
        public override DateTime UtcNow => DateTime.UtcNow;
        public override bool HasWallClock => false;
        public override bool HasScreen => true;

        public override void Show(DrawList picture, string? saveAs) => painter.Paint(picture, saveAs);

        public override void OpenLink(Uri address) { }
    }

    sealed class Screen : StillWindow
    {
        readonly SceneObject[] things = new SceneObject[SpriteCount];

        public void Start()
        {
            App.Start(new("Benchmark", static () => { }), new SilentPlatform(new(GraphicsDevice)));
            App.Scenes.Active.Create("Camera").Add<Camera>();
            var sprite = Sprite.Of(new(64, 64) { Pixels = MakePixels() });
            for (var i = 0; i < SpriteCount; i++)
            {
                things[i] = App.Scenes.Active.Create("Sprite");
                var renderer = things[i].Add<SpriteRenderer>();
                renderer.Sprite = sprite;
                renderer.Size = new(SpriteSize);
            }
        }

        public void DrawFrame(int frame)
        {
            for (var i = 0; i < SpriteCount; i++)
            {
                things[i].LocalPosition = PlaceOf(i, frame);
                things[i].LocalRotation = frame + i;
            }
            Frame.Run(HeadlessHost.FrameTime);
            Finish();
        }
    }
}
