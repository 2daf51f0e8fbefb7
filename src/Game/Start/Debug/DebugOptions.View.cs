using System.ComponentModel.DataAnnotations;

namespace Dunetrekka.Game;

/// <summary>What is on the screen.</summary>
partial class DebugOptions
{
    const string Marketing = "MARKETING";

    [Display(GroupName = "Info")]
    public string SafeArea
    {
        get
        {
            var area = App.Screen.SafeArea;
            return $"{area.Min.X}, {area.Min.Y}: {area.Width} × {area.Height}";
        }
    }

    [Display(GroupName = "Dlya Velmora")]
    public bool DisableCameraExplosion
    {
        get => CameraManager.IsDisableExplosionEffect;
        set => CameraManager.IsDisableExplosionEffect = value;
    }

    [Display(GroupName = Marketing)]
    public void ToggleMainCamera() => App.Scenes.FindAll<CameraManager>().FirstOrDefault()?.ToggleMainCamera();

    [Display(GroupName = Marketing)]
    public void ToggleUI()
    {
        var canvas = UIManager.Instance.OverlayCanvas;
        canvas.Enabled = !canvas.Enabled;
    }
}
