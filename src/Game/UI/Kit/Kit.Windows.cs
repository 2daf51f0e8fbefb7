using System.Numerics;

namespace Dunetrekka.Game;

public static partial class Kit
{
    /// <summary>A canvas in the interface's units, as large as the screen.</summary>
    public static Canvas AddCanvas(this Scene scene, string name) => scene.Create(name).Add<Canvas>().Scaled();

    /// <summary>Gives a root canvas the interface's units, on a screen of any shape.</summary>
    public static Canvas Scaled(this Canvas canvas)
    {
        ResolutionChangeChecker.Instance.Serve(canvas.Object.Add<CanvasScaler>());
        return canvas;
    }

    /// <summary>Adds a stage for what keeps to the screen's edges, as the top bar does.</summary>
    public static Stage AddFullStage(this Component canvas, string name) => canvas.AddRect(name).Object.Add(new Stage { FillsScreen = true });

    /// <summary>Belongs on the canvas itself, which it darkens. Without something to do on closing it has no close button.</summary>
    public static Popup AddPopup(this Component canvas, string name, string title, Vector2 size, Action? onClose = null)
    {
        var root = canvas.AddColor(name, Colors.BehindPopup).Stretch();
        var frame = root.AddImage("Frame", Art.Kit("popup"), SpriteFit.Sliced).Pin(At.Center, default, size);
        frame.CatchesPointer = true;
        var label = frame.AddLabel("Title", title, Texts.PopupTitle).Dock(Edge.Top, 86, new(104, 0, 104, 0));
        var close = onClose is null ? null : frame.AddRoundButton("Close", "close", size: 104).Pin(At.TopRight, new(16, -12)).OnClick(onClose);
        var body = frame.AddRect("Body").Stretch(new(80, 120, 80, 66));
        return root.Object.Add(new Popup(frame, body, label.Object.Add(new Sign(label))) { CloseButton = close });
    }

    /// <summary>Makes the darkness around a popup a button.</summary>
    public static Button AddBackdrop(this Popup popup)
    {
        var area = popup.AddChild<NonDrawingGraphicUI>("Backdrop").Stretch().Object;
        area.SiblingIndex = 0;
        return area.Add<Button>();
    }
}
