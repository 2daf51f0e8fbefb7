using R3;

namespace Dunetrekka.Gallery;

/// <summary>Buttons, sliders, a text field and a list, dressed for a try.</summary>
static class ControlExhibits
{
    public static void Controls()
    {
        var canvas = App.Scenes.Active.Create("Canvas").Add<Canvas>();
        canvas.Object.Add<CanvasScaler>();
        canvas.AddColor("Ground", Color.Hex("#3B4870")).Stretch();
        AddControls(canvas.AddColumn("Controls", 32).Pin(At.Left, new(120, 0)));
        AddList(canvas.AddImage("Panel", Art("kit/panel"), SpriteFit.Sliced).Pin(At.Right, new(-120, 0), new(760, 1000)));
    }

    static void AddControls(Component column)
    {
        var clicks = 0;
        var button = AddButton(column, "Click me", "primary").Sized(480, 120);
        button.Get<Button>()!.Clicked += () => button.Object.GetBelow<Label>()!.Text = $"Clicked {++clicks}";
        AddButton(column, "Disabled", "disabled").Sized(480, 120).Get<Button>()!.Interactable = false;

        AddSlider(column).Value = 0.6f;

        var field = column.AddImage("Name", Art("kit/well"), SpriteFit.Sliced).Sized(480, 90).Object.Add<TextInput>();
        field.Label = field.AddLabel("Text", "", Heavy(40) with { Align = At.Left }).Stretch(new(24, 0, 24, 0));
        field.Caret = field.Label.AddColor("Caret", Color.Hex("#FFC62E")).Dock(Edge.Left, 3, new(0, 20, 0, 20));
        (field.Text, field.MaxLength) = ("Dune driver", 16);
        App.Interface.Selected = field;
    }

    static void AddList(Component panel)
    {
        var scroll = panel.AddRect("List").Stretch(new(40)).Object.Add<ScrollView>();
        scroll.Horizontal = false;
        scroll.Viewport = scroll.AddRect("View").Pin(At.TopLeft).Stretch();
        scroll.Viewport.Object.Add<ClipArea>();
        scroll.Viewport.Object.Add<HitArea>();
        var rows = scroll.Viewport.AddColumn("Rows", 20, new(8), stretches: true).Dock(Edge.Top);
        scroll.Content = rows.Object.Rect;
        for (var i = 1; i <= 30; i++) AddButton(rows, $"Row {i}", i % 3 == 0 ? "secondary" : "neutral").Sized(height: 110);

        var bar = scroll.AddImage("Bar", Art("kit/well"), SpriteFit.Sliced).Dock(Edge.Right, 24).Object.Add<Scrollbar>();
        bar.Direction = SliderDirection.Up;
        bar.Handle = bar.AddColor("Handle", Color.Hex("#A9B8DE")).Stretch(new(6)).Rect;
        bar.Object.Add<SliderGrip>();
        (scroll.VerticalScrollbar, scroll.VerticalScrollbarSpacing) = (bar, 16);
        scroll.VerticalScrollbarVisibility = ScrollbarVisibility.AutoHideAndExpandViewport;
        scroll.VerticalNormalizedPosition = 0.7f;
    }

    public static Slider AddSlider(Component column)
    {
        var slider = column.AddImage("Slider", Art("kit/progress_frame"), SpriteFit.Sliced).Sized(480, 36).Object.Add<Slider>();
        slider.Fill = slider.AddRect("Track").Stretch(new(5)).AddImage("Fill", Art("kit/progress_lime"), SpriteFit.Sliced).Stretch().Rect;
        slider.Handle = slider.AddImage("Handle", Art("kit/round_small")).Rect;
        slider.Object.Add<SliderGrip>();
        return slider;
    }

    public static Component AddButton(Component parent, string text, string color)
    {
        var face = parent.AddImage(text, Art("kit/button_" + color), SpriteFit.Sliced);
        face.AddLabel("Text", text, Heavy(44)).Stretch();
        var ring = face.AddImage("Ring", Art("kit/button_focus"), SpriteFit.Sliced).Stretch(new(-6));
        ring.CatchesPointer = false;
        var button = face.Object.Add<Button>();
        button.State.Subscribe(state =>
        {
            ring.Enabled = state is ControlState.Highlighted or ControlState.Pressed;
            face.Object.TweenScale(state == ControlState.Pressed ? 0.9f : 1, 0.08f).InRealTime().Eased(Ease.OutQuad);
        });
        return face;
    }

    static Sprite Art(string name) => App.Assets.Sprite("ui/" + name);

    static TextStyle Heavy(float size) =>
        new() { Face = Face.Italic, Size = size, Color = Color.Hex("#FFF3D6"), Outline = TextStyle.DarkOutline };
}
