namespace Dunetrekka.Game;

/// <summary>A card that shows a part. What lies on it keeps its place at any size; more goes on with the With… methods.</summary>
public sealed class PartCard(Rect card, Image? part, float scale) : Component
{
    public const float Width = 220, Height = 280;

    /// <summary>How many there are, in the dark field below the part.</summary>
    public PartCard WithCount(string count)
    {
        AddText("Count", count, 50).Over(24, 200, 172, 58);
        return this;
    }

    /// <summary>How many are left to build with, on the part's lower right corner.</summary>
    public PartCard WithStock(string stock)
    {
        AddText("Stock", stock, 42, align: At.Right).Over(60, 150, 134, 50);
        return this;
    }

    public PartCard WithLevel(string level)
    {
        var tag = card.AddImage("Level", Art.Kit("card_level")).Over(64, 4, 92, 46);
        tag.AddLabel("Text", level, Texts.Count with { Size = 30 * scale, Wraps = false }).Stretch(new(0, 0, 0, 2 * scale));
        part?.Over(44, 50, 132, 132);
        return this;
    }

    /// <summary>Cards collected towards the next level; an arrow shows when there are enough.</summary>
    public PartCard WithProgress(int have, int need)
    {
        var isReady = have >= need;
        var bar = card.AddProgressBar("Progress", isReady ? BarColor.Lime : BarColor.Blue, Math.Min(1, have / (float)need));
        bar.Over(110, 231, 0, 0).Object.Rect!.Size = new(166, 36);
        bar.Object.LocalScale = new(scale);
        AddText("Cards", $"{have}/{need}", 32).Over(27, 209, 166, 42);
        if (isReady) card.AddIcon("upgrade").Over(172, 188, 60, 60);
        return this;
    }

    /// <summary>What it takes to unlock the card.</summary>
    public PartCard WithCondition(string icon, string amount)
    {
        var row = card.AddRow("Condition", 8 * scale, alignment: At.Center).Over(24, 200, 172, 58);
        row.AddIcon(icon, 54 * scale);
        row.AddLabel("Amount", amount, Texts.Number.Quiet with { Size = 38 * scale });
        return this;
    }

    Label AddText(string name, string text, float size, System.Numerics.Vector2? align = null) =>
        card.AddLabel(name, text, Texts.Button with { Size = size * scale, Wraps = false, Align = align ?? At.Center });
}
