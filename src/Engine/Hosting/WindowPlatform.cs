using System.ComponentModel;
using System.Diagnostics;
using GameWindow = Microsoft.Xna.Framework.GameWindow;

namespace Dunetrekka.Engine;

sealed class WindowPlatform(Painter painter, GameWindow window) : Platform
{
    readonly FramePace pace = new();

    public override DateTime UtcNow => DateTime.UtcNow;

    public override bool HasWallClock => true;

    public override bool HasScreen => true;

    public override string Language => NativeWindow.Language;

    public override string Title { get => window.Title; set => window.Title = value; }

    /// <summary>Keyboards with letters of another script have Latin ones beside them, which can't be mistaken for each other.</summary>
    public override string PrintedOn(Key key)
    {
        const int EndOfLatin = 0x250;
        var typed = NativeWindow.TypedBy(NativeWindow.PlaceOf(key));
        return typed is > ' ' and < EndOfLatin ? $"{char.ToUpperInvariant((char)typed)}" : base.PrintedOn(key);
    }

    public override bool Notify(string title, string text)
    {
        try { Process.Start("notify-send", ["--app-name", App.Setup.Title, "--", title, text]).Dispose(); }
        catch (Win32Exception) { return false; }
        return true;
    }

    public override float WaitForFrame() => pace.Wait();

    public override void Show(DrawList picture, string? saveAs) => painter.Paint(picture, saveAs);

    public override void Upload(Texture texture) => painter.Upload(texture);

    public override void OpenLink(Uri address) => Process.Start(new ProcessStartInfo(address.ToString()) { UseShellExecute = true })?.Dispose();
}
