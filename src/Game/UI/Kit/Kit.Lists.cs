using System.Numerics;

namespace Dunetrekka.Game;

public static partial class Kit
{
    /// <summary>Entries one below the other, as wide as the list.</summary>
    public static ScrollList AddScrollList(this Component parent, string name, float spacing = 16, Margins padding = default) =>
        AddScroll(parent, name, view => view.AddColumn("Rows", spacing, padding, stretches: true));

    /// <summary>Entries side by side, as high as the list. The wheel turned down goes on to the right.</summary>
    public static ScrollList AddSidewaysList(this Component parent, string name, float spacing = 16, Margins padding = default) =>
        AddScroll(parent, name, view => view.AddRow("Rows", spacing, padding, stretches: true), isSideways: true);

    /// <summary>Tiles side by side, as many as fit.</summary>
    public static ScrollList AddScrollGrid(
        this Component parent, string name, Vector2 cellSize, float spacing = 16, Margins padding = default) =>
        AddScroll(parent, name, view =>
        {
            var grid = view.AddGrid("Rows", cellSize, spacing);
            grid.Padding = padding;
            return grid;
        });

    public static ListRow AddListRow(this Component parent, string name, bool isOwn = false)
    {
        var row = parent.AddRow(name, 16, new(20, 0, 28, 0)).OnLightPanel().Sized(height: 90);
        return row.Object.Add(new ListRow(row.Get<Image>()!) { IsOwn = isOwn });
    }

    /// <summary>A line that the player can write in.</summary>
    public static TextInput AddTextField(this Component parent, string name, string text = "", int maxLength = 32)
    {
        var well = parent.AddRect(name).InWell().Sized(height: 76);
        var style = Texts.Label with { Size = 34, Align = At.Left, Shrinks = false, Wraps = false };
        var label = well.AddLabel("Text", "", style).Stretch(new(24, 0, 24, 0));
        var caret = label.AddColor("Caret", Colors.Warning).Dock(Edge.Left, 3, new(0, 18, 0, 18));
        return well.Object.Add(new TextInput { Label = label, Caret = caret, MaxLength = maxLength, Text = text });
    }

    /// <summary>Room for some sentences, in as many lines as its height allows.</summary>
    public static TextInput AddTextArea(this Component parent, string name, int maxLength)
    {
        var area = parent.AddTextField(name, "", maxLength);
        area.Object.Add<ClipArea>();
        area.Label!.Stretch(new(24, 16, 24, 16)).Style = area.Label!.Style with { Size = 32, Align = At.TopLeft, Wraps = true };
        return area;
    }

    static ScrollList AddScroll(Component parent, string name, Func<Component, Arranger> addRows, bool isSideways = false)
    {
        const float BarThickness = 20, BarGap = 12;
        var scroll = parent.AddChild<StrongScrollRect>(name);
        scroll.Horizontal = isSideways;
        scroll.Vertical = !isSideways;
        scroll.ScrollSensitivity = isSideways ? -1 : 1;
        scroll.Viewport = scroll.AddRect("View").Pin(At.TopLeft).Stretch();
        scroll.Viewport.Object.Add<ClipArea>();
        scroll.Viewport.Object.Add<NonDrawingGraphicUI>();
        var rows = addRows(scroll.Viewport).Dock(isSideways ? Edge.Left : Edge.Top);
        scroll.Content = rows.Object.Rect;

        var bar = scroll.AddRect("Bar").InWell().Dock(isSideways ? Edge.Bottom : Edge.Right, BarThickness).Object.Add<Scrollbar>();
        bar.Direction = isSideways ? SliderDirection.Right : SliderDirection.Up;
        var handle = Art.Kit(isSideways ? "scroll_handle_sideways" : "scroll_handle");
        bar.Handle = bar.AddImage("Handle", handle, SpriteFit.Sliced).Stretch(new(3)).Rect;
        bar.Object.Add<SliderGrip>();
        if (isSideways) scroll.HorizontalScrollbar = bar;
        else scroll.VerticalScrollbar = bar;
        scroll.HorizontalScrollbarSpacing = scroll.VerticalScrollbarSpacing = BarGap;
        scroll.HorizontalScrollbarVisibility = scroll.VerticalScrollbarVisibility =
            StrongScrollRect.ScrollbarVisibility.AutoHideAndExpandViewport;
        scroll.Object.Add(new ArrowKeyScrolling(scroll));
        return scroll.Object.Add(new ScrollList(scroll, rows));
    }
}
