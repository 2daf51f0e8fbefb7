using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The button for nitro, with one look while it is ready and another while it runs.</summary>
public sealed class RoverControlBoostButton : AnimatedButtonWithGrayscale
{
    Image? look;

    public Image MainGraphic { get; internal set; } = null!;

    public Image OtherGraphic { get; internal set; } = null!;

    /// <summary>The ring that tells how much is left.</summary>
    public Image FilledImage { get; internal set; } = null!;

    protected override Image TargetGraphic => look ?? base.TargetGraphic;

    /// <param name="isActiveMain">Whether it runs.</param>
    public void SwitchButtonToMain(bool isActiveMain)
    {
        MainGraphic.Object.Active = !isActiveMain;
        OtherGraphic.Object.Active = isActiveMain;
        look = isActiveMain ? OtherGraphic : MainGraphic;
        look.Tint = Color.White;
        Face = look.Sprite!;
    }

    protected override void OnDisabled()
    {
        MainGraphic.Object.LocalScale = OtherGraphic.Object.LocalScale = Vector2.One;
        base.OnDisabled();
    }
}
