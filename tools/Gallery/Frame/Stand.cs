using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>What interface exhibits stand on.</summary>
static class Stand
{
    public static readonly Color Teal = Color.Hex("#4E818F");

    public static Canvas MakeCanvas(Color? color = null)
    {
        var canvas = App.Scenes.Active.AddCanvas("Canvas");
        canvas.AddColor("Ground", color ?? Teal).Stretch();
        return canvas;
    }

    /// <summary>A canvas with the world behind it, darkened.</summary>
    public static Canvas MakeLandscape()
    {
        var canvas = MakeCanvas();
        foreach (var (layer, shift) in new[] { ("sky", 0), ("layer1", 760), ("layer2", -40), ("layer3", 1160), ("layer4", 160) })
        {
            var image = canvas.AddImage(layer, App.Assets.Sprite("world/terra/" + layer)).Pin(At.Center, new(shift, 0));
            image.Object.Add<ContentAspectRatioFitter>();
        }
        canvas.AddImage("Shade", Art.Kit("shade")).Stretch(new(-64));
        return canvas;
    }

    /// <summary>Lets an exhibit go on after it has told the services something: their answer just never comes.</summary>
    public static void SilenceServices()
    {
        Web.AnswerWith(_ => throw new InvalidOperationException("The gallery has no services."));
        BackendSettings.InitConfigUrl(GraphQL.CONNECTION_TIMEDOUT_IP);
    }

    public static Stage MakeStage(Color? color = null) => MakeCanvas(color).AddChild<Stage>("Stage");

    /// <summary>A column with everything in the middle of the screen.</summary>
    public static Stack MakeColumn(float spacing = 40) => MakeStage().AddColumn("Exhibit", spacing, alignment: At.Left).Pin(At.Center);

    /// <summary>Lets a popup that is no window come like one; it is destroyed when it has gone again.</summary>
    public static void Open(this Popup popup)
    {
        var motion = popup.Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        motion.OnFinishClose += popup.Object.Destroy;
        motion.StartOpenAnimation();
    }

    public static void Close(this Popup popup) => popup.Get<UiViewAnimation>()!.StartCloseAnimation();

    public static CurrencySlot AddCounter(this Component parent, CurrencyTypes currency, int amount)
    {
        var slot = parent.AddCurrencySlot(currency.ToString());
        slot.Setup(new(currency, amount), isUseAudio: true);
        return slot;
    }

    /// <summary>A piece with its name below it.</summary>
    public static T Captioned<T>(this Component row, string caption, Func<Component, T> add) where T : Component
    {
        var column = row.AddColumn(caption, 16);
        var piece = add(column);
        column.AddLabel("Caption", caption, Texts.Caption with { Color = Colors.Text });
        return piece;
    }
}
