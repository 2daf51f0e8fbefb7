using System.Diagnostics;

namespace Dunetrekka.Engine;

sealed class WindowPlatform(Painter painter) : Platform
{
    public override DateTime UtcNow => DateTime.UtcNow;

    public override bool HasWallClock => true;

    public override bool HasScreen => true;

    public override string Language => NativeWindow.Language;

    public override void Show(DrawList picture, string? saveAs) => painter.Paint(picture, saveAs);

    public override void OpenLink(Uri address) => Process.Start(new ProcessStartInfo(address.ToString()) { UseShellExecute = true })?.Dispose();
}
