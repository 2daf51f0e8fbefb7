namespace Dunetrekka.Game;

/// <summary>How the texts of cells are written and come in.</summary>
static class CellTexts
{
    extension(Label label)
    {
        public void Write(string text)
        {
            label.Text = text;
            label.Color = Color.White;
        }

        /// <summary>Colours the letters, and leaves the icons among them as they are.</summary>
        public void Paint(Color color) => label.Style = label.Style with { Color = color };

        /// <summary>Slides the text in to the height that it has now. It is hidden at once.</summary>
        public Sequence SlideIn(float startHeight, float duration) => new Sequence()
            .Append(() => label.Rect.AnchoredPosition = new(0, startHeight))
            .Append(label.Rect.TweenAnchoredY(label.Rect.AnchoredPosition.Y, duration))
            .Join(label.TweenAlpha(1, duration).From(0));

        /// <summary>Lets the text grow from nothing. It is hidden at once.</summary>
        public Sequence PopUp(Curve curve, float duration) =>
            new Sequence().Append(label.Object.TweenScale(1, duration).From(default).Eased(curve));
    }
}
