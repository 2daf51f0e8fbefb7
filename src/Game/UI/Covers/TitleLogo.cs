using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The game's name as a toy that winds itself up.</summary>
public sealed class TitleLogo : Component, IUpdate
{
    /// <summary>In the units of its drawing.</summary>
    public static readonly Vector2 Size = new(1960, 480);

    static readonly Vector2 Shaft = new(170, 250), Axle = new(1690, 240);

    const float SecondsPerTurn = 1.1f, TurningSeconds = 0.5f, WheelDegreesPerSecond = 24;

    Image key = null!, wheel = null!;

    public void Update()
    {
        var turn = Ease.OutBack.At(Math.Min(App.Time.RealNow % SecondsPerTurn / TurningSeconds, 1));
        key.Object.LocalScale = new(1, (float)Math.Cos(turn * Math.PI));
        wheel.Object.LocalRotation = (float)(-App.Time.RealNow * WheelDegreesPerSecond % 360);
    }

    protected override void OnCreated()
    {
        key = Add("key", Shaft);
        wheel = Add("wheel", Axle);
        foreach (var piece in new[] { "shine", "name", "two" }) Add(piece, default);
    }

    Image Add(string piece, Vector2 pivot)
    {
        var image = this.AddImage(piece, App.Assets.Sprite("ui/title/logo#" + piece));
        image.Rect.Pivot = new(pivot.X / Size.X, 1 - pivot.Y / Size.Y);
        return image.Stretch();
    }
}
