namespace Dunetrekka.Game;

/// <summary>
/// A card that shows a part, and later perhaps another. What lies on it keeps its place at any size, and an empty text hides
/// its piece. The count, the cards and the condition share the dark field: show one of them.
/// </summary>
public sealed class PartCard : Component
{
    public const float Width = 220, Height = 280;

    const float ShadowAlpha = 0.28f, PlusAlpha = 0.6f;

    readonly Image face, padlock, plus, levelTag, conditionIcon;
    readonly Label level, count, conditionAmount;
    readonly Stack condition;

    public PartCard(Image face, float scale)
    {
        this.face = face;
        Picture = face.AddImage("Part", null);
        Picture.PreservesAspect = true;
        padlock = face.AddIcon("lock").Over(62, 60, 96, 96);
        plus = face.AddIcon("plus").Over(70, 100, 80, 80).Colored(Color.White.WithAlpha(PlusAlpha));
        levelTag = face.AddImage("Level", Art.Kit("card_level")).Over(64, 4, 92, 46);
        level = levelTag.AddLabel("Text", "", Texts.Count with { Size = 30 * scale, Wraps = false }).Stretch(new(0, 0, 0, 2 * scale));
        count = face.AddLabel("Count", "", Texts.Button with { Size = 50 * scale, Wraps = false, Align = At.Center }).Over(24, 200, 172, 58);
        condition = face.AddRow("Condition", 8 * scale, alignment: At.Center).Over(24, 200, 172, 58);
        conditionIcon = condition.AddIcon("star", 54 * scale);
        conditionAmount = condition.AddLabel("Amount", "", Texts.Number.Quiet with { Size = 38 * scale });
        Cards = face.AddCardSlider("Cards", hasIcon: false).Over(110, 231, 0, 0);
        Cards.Object.Rect!.Size = new(166, 36);
        Cards.Object.LocalScale = new(scale);
        face.CatchesPointer = true;
        Level = Count = "";
        Condition = null;
        Progress = null;
    }

    public Image Picture { get; }

    /// <summary>The bar of <see cref="Progress"/>, for those who animate it.</summary>
    public CardSliderAnimationUI Cards { get; }

    /// <summary>The part's picture; none for a free place.</summary>
    public Sprite? Part
    {
        get => Picture.Sprite;
        set
        {
            var isFree = Part is null;
            Picture.Sprite = value;
            if (isFree != (value is null)) Dress();
        }
    }

    public RarityType Rarity { get; set => Set(ref field, value); }

    /// <summary>Only the part's shadow is seen, under a lock.</summary>
    public bool IsLocked { get; set => Set(ref field, value); }

    public string Level
    {
        get => level.Text;
        set
        {
            level.Text = value;
            levelTag.Object.Active = value != "";
            if (value == "") Picture.Over(40, 38, 140, 140);
            else Picture.Over(44, 50, 132, 132);
        }
    }

    /// <summary>How many copies there are, in the dark field.</summary>
    public string Count
    {
        get => count.Text;
        set
        {
            count.Text = value;
            count.Object.Active = value != "";
        }
    }

    /// <summary>Cards collected towards the next level; a part that needs 0 or less is at its top level.</summary>
    public (int Have, int Need)? Progress
    {
        set
        {
            Cards.Object.Active = value is not null;
            if (value is var (have, need)) Cards.SetValue(have, need);
        }
    }

    /// <summary>What it takes to unlock the card.</summary>
    public (Sprite Icon, string Amount)? Condition
    {
        set
        {
            condition.Object.Active = value is not null;
            if (value is { } shown) (conditionIcon.Sprite, conditionAmount.Text) = shown;
        }
    }

    void Dress()
    {
        face.Sprite = Part is null ? Art.Kit("card_empty") : IsLocked ? Art.Kit("card_locked") : Art.Kit("card", Rarity);
        Picture.Tint = Color.White.WithAlpha(IsLocked ? ShadowAlpha : 1);
        padlock.Object.Active = IsLocked && Part is not null;
        plus.Object.Active = Part is null;
    }

    void Set<T>(ref T field, T value)
    {
        field = value;
        Dress();
    }
}
