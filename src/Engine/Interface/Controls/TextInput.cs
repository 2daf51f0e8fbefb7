using System.Numerics;
using System.Text;

namespace Dunetrekka.Engine;

/// <summary>
/// A line of text that the player can change. A press selects all of it, another one sets the caret; Enter or a press
/// elsewhere ends the edit. With a label that wraps it is prose: that is never selected by a press, and may hold any sign;
/// Enter begins a new line.
/// </summary>
public sealed class TextInput : Control
{
    const float CaretWidth = 3;
    const float SelectionAlpha = 0.35f;
    const double BlinkTime = 1;
    const double FirstRepeat = 0.4, NextRepeat = 0.04;

    readonly TextLayout measure = new();
    int caret;
    bool isAllSelected;
    double movedAt;
    double repeatAt;
    float scrolled, laidOutFor;

    /// <summary>Called with the text when an edit has ended; add with +=, or assign to replace everything.</summary>
    public Action<string>? EditEnded { get; set; }

    public bool IsEditing { get; private set; }

    public string Text
    {
        get;
        set
        {
            field = value;
            if (Label is not null)
            {
                Label.Text = value;
                Label.IsVerbatim = true;
            }
            MoveTo(Math.Min(caret, value.Length));
        }
    } = "";

    /// <summary>How many characters the player can enter.</summary>
    public int MaxLength { get; set; } = int.MaxValue;

    /// <summary>Shows the text, at its full size; prose from its upper left corner.</summary>
    public Label? Label { get; set; }

    /// <summary>A child of the label that becomes the caret, or lies over the text while all of it is selected.</summary>
    public Graphic? Caret { get; set; }

    bool IsProse => Label is { Style.Wraps: true };

    public override void Update()
    {
        base.Update();
        if (IsEditing) Read(App.Input);
        if (IsEditing != (IsSelected && IsInteractable)) Edit(!IsEditing);
        if (Caret is null) return;
        if (Label is not null && Label.Rect.Width != laidOutFor) LayOut(Label.Rect);
        var isLit = (App.Time.RealNow - movedAt) % BlinkTime < BlinkTime / 2;
        Caret.Tint = Color.White.WithAlpha(!IsEditing ? 0 : isAllSelected ? SelectionAlpha : isLit ? 1 : 0);
    }

    public override void OnPointerDown(PointerEvent news)
    {
        base.OnPointerDown(news);
        if (!IsEditing || !news.IsPrimary || Label is null) return;
        if (IsProse)
        {
            MoveTo(NearestInProse(Label.Object.WorldToLocal(news.Position), Label.Rect.Area));
            return;
        }
        var x = Label.Object.WorldToLocal(news.Position).X - Label.Rect.Area.Min.X;
        var place = 0;
        while (place < Text.Length && (PlaceOf(place) + PlaceOf(After(place))) / 2 < x) place = After(place);
        MoveTo(place);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (IsEditing) Edit(false);
    }

    protected internal override void OnApplicationQuit()
    {
        if (IsEditing) Edit(false);
    }

    void Edit(bool begins)
    {
        IsEditing = begins;
        MoveTo(Text.Length, selectsAll: begins && !IsProse);
        if (!begins) EditEnded?.Invoke(Text);
    }

    void Read(Input input)
    {
        // An angle bracket could begin a tag.
        foreach (var rune in input.Typed.EnumerateRunes())
            if (!Rune.IsControl(rune) && (IsProse || rune.Value != '<')) Replace(caret, caret, rune.ToString());

        if (Strikes(Key.Backspace)) Replace(Before(caret), caret, "");
        if (Strikes(Key.Delete)) Replace(caret, After(caret), "");
        if (Strikes(Key.Left)) MoveTo(isAllSelected ? 0 : Before(caret));
        if (Strikes(Key.Right)) MoveTo(After(caret));
        if (Strikes(Key.Home)) MoveTo(IsProse ? InProse(side: -1) : 0);
        if (Strikes(Key.End)) MoveTo(IsProse ? InProse(side: 1) : Text.Length);
        if (IsProse && Strikes(Key.Up)) MoveTo(InProse(lines: -1));
        if (IsProse && Strikes(Key.Down)) MoveTo(InProse(lines: 1));
        if (input.Raw(Key.Control).IsDown && WasStruck("A")) MoveTo(Text.Length, selectsAll: true);
        if (IsProse && Strikes(Key.Enter)) Replace(caret, caret, "\n");
        else if (input.Raw(Key.Enter).WentDown) App.Interface.Selected = null;
    }

    void Replace(int from, int to, string part)
    {
        if (isAllSelected) (from, to) = (0, Text.Length);
        if (part.Length > 0 && Text.Length - (to - from) + part.Length > MaxLength) return;
        Text = Text[..from] + part + Text[to..];
        MoveTo(from + part.Length);
    }

    void MoveTo(int place, bool selectsAll = false)
    {
        caret = place;
        isAllSelected = selectsAll;
        movedAt = App.Time.RealNow;
        if (Caret is null || Label is null) return;
        if (IsProse)
        {
            var (corner, height) = PlaceInProse(place);
            var size = selectsAll ? measure.Size : new(CaretWidth, height);
            Caret.Rect.Set(At.TopLeft, At.TopLeft, At.TopLeft, selectsAll ? default : new(corner.X, -corner.Y), size);
            Scroll(corner.Y, corner.Y + height);
        }
        else if (selectsAll) Caret.Rect.TieTo(Edge.Left, PlaceOf(0), PlaceOf(Text.Length) - PlaceOf(0));
        else Caret.Rect.TieTo(Edge.Left, PlaceOf(caret), CaretWidth);
    }

    /// <summary>A text may be there before its room has a width.</summary>
    void LayOut(Rect room)
    {
        laidOutFor = room.Width;
        room.AnchoredPosition -= new Vector2(0, scrolled);
        scrolled = 0;
        MoveTo(caret, isAllSelected);
    }

    /// <summary>Moves prose that is higher than its room just so far that a line can be seen.</summary>
    void Scroll(float top, float bottom)
    {
        var before = scrolled;
        scrolled = Math.Clamp(scrolled, Math.Max(0, Math.Min(top, bottom - Label!.Rect.Height)), top);
        Label.Rect.AnchoredPosition += new Vector2(0, scrolled - before);
    }

    /// <summary>Way from the label's left edge to a place between two characters.</summary>
    float PlaceOf(int place)
    {
        var start = Label!.Style.Align.X * (Label.Rect.Width - Label.PreferredWidth);
        return start + WidthOf(Text[..place] + "|") - WidthOf("|");
    }

    (Vector2 Corner, float Height) PlaceInProse(int place)
    {
        measure.Set(Text, Label!.Style, Label.Rect.Width, verbatim: true);
        return measure.PlaceOf(Text[..place].EnumerateRunes().Count());
    }

    /// <summary>The place so many lines below the caret, or at the left or right end of its line.</summary>
    int InProse(int lines = 0, int side = 0)
    {
        var area = Label!.Rect.Area;
        var (corner, height) = PlaceInProse(caret);
        var x = side < 0 ? area.Min.X : side > 0 ? area.Max.X : area.Min.X + corner.X;
        return NearestInProse(new(x, area.Max.Y - corner.Y - (lines + 0.5f) * height), area);
    }

    /// <summary>The nearest line first, and the nearest place in that.</summary>
    int NearestInProse(Vector2 point, Bounds area) =>
        Enumerable.Range(0, Text.Length + 1).Where(place => place == Text.Length || !char.IsLowSurrogate(Text[place])).MinBy(place =>
        {
            var (corner, height) = PlaceInProse(place);
            return (Math.Abs(area.Max.Y - point.Y - corner.Y - height / 2), Math.Abs(point.X - area.Min.X - corner.X));
        });

    float WidthOf(string part)
    {
        measure.Set(part, Label!.Style, verbatim: true);
        return measure.NaturalWidth;
    }

    int Before(int place) => Math.Max(0, place - (place > 1 && char.IsLowSurrogate(Text[place - 1]) ? 2 : 1));

    int After(int place) => Math.Min(Text.Length, place + (place < Text.Length && char.IsHighSurrogate(Text[place]) ? 2 : 1));

    /// <summary>Whether the key with that letter on it went down, wherever it lies.</summary>
    static bool WasStruck(string letter)
    {
        for (var key = Key.A; key <= Key.Z; key++)
            if (App.Input.Raw(key).WentDown && App.Device.PrintedOn(key) == letter) return true;
        return false;
    }

    /// <summary>Whether a key went down, or repeats because it is held.</summary>
    bool Strikes(Key key)
    {
        var now = App.Time.RealNow;
        var isFirst = App.Input.Raw(key).WentDown;
        if (!isFirst && (!App.Input.Raw(key).IsDown || now < repeatAt)) return false;
        repeatAt = now + (isFirst ? FirstRepeat : NextRepeat);
        return true;
    }
}
