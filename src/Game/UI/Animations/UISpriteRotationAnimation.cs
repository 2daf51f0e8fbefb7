namespace Dunetrekka.Game;

/// <summary>Flips a card's picture through the parts that a pack can hold, one part with each sequence.</summary>
public sealed class UISpriteRotationAnimation(Image image, Image border, Label title) : Component
{
    IReadOnlyList<RoverPartDataItem> parts = [];
    int current;
    Sequence? flip;

    public float OneCycleDuration { get; init; } = 0.6f;

    /// <summary>Whether the border and the title stay as they are, instead of following the part's rarity.</summary>
    public bool FixedBorder { get; init; } = true;

    /// <summary>The caller shows the first of them, and a single one stays. They are forgotten when the object is switched off.</summary>
    public void SetParts(IReadOnlyList<RoverPartDataItem> parts)
    {
        this.parts = parts;
        current = 0;
    }

    public float GetCycleDuration() => OneCycleDuration;

    public Sequence GetSpriteRotationSequence()
    {
        KillSequence();
        if (parts.Count < 2 || image.IsDestroyed || border.IsDestroyed || title.IsDestroyed) return new();
        current = (current + 1) % parts.Count;
        var part = parts[current];
        var half = OneCycleDuration / 2;
        var sprites = SpriteHelperUI.Instance;
        flip = Flip(image, part.IconModelElement);
        if (FixedBorder) return flip;
        return flip.Insert(0, Flip(border, sprites.GetPartRarityBorder(part.Rarity))).Insert(0, new Sequence()
            .Append(title.TweenAlpha(0, half))
            .Append(() => title.Text = TextPresets.GetEnumValueLocalization(part.Rarity))
            .Append(title.TweenColor(sprites.GetRarityColor(part.Rarity), half)));

        Sequence Flip(Image shown, Sprite next) =>
            new Sequence().Append(shown.TweenAlpha(0, half)).Append(() => shown.Sprite = next).Append(shown.TweenAlpha(1, half));
    }

    public void KillSequence()
    {
        flip?.Rewind();
        flip?.Kill();
        flip = null;
    }

    protected override void OnDisabled()
    {
        KillSequence();
        parts = [];
    }
}
