using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Dunetrekka.Benchmarks;

/// <summary>A window of 1280 × 720 whose frames run when they are told to, as fast as they can.</summary>
class StillWindow : Microsoft.Xna.Framework.Game
{
    readonly byte[] pixel = new byte[4];

    public StillWindow(DepthFormat depth = DepthFormat.Depth24)
    {
        _ = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef, PreferredBackBufferWidth = 1280, PreferredBackBufferHeight = 720,
            PreferredDepthStencilFormat = depth,
        };
        RunOneFrame();
    }

    /// <summary>Reading one pixel waits until the card has drawn them all.</summary>
    public void Finish() => GraphicsDevice.GetBackBufferData(new Rectangle(0, 0, 1, 1), pixel, 0, 4);

    protected override void Dispose(bool disposing)
    {
        App.Stop();
        base.Dispose(disposing);
    }
}
