using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Dunetrekka.Engine;

/// <summary>Splits a text with tags into letters. What is no tag that we know is shown as it stands.</summary>
ref struct Markup(string text, TextStyle style, List<Letter> letters)
{
    const int FirstIdeograph = 0x2E80;
    const string NeverFirstInLine = "、。，．！？：；）」』】〉》";

    Stack<float>? sizes;
    Stack<Color?>? colors;
    float size = style.Size;
    Color? color;
    int struck;

    public void Read(bool withTags)
    {
        for (var i = 0; i < text.Length;)
        {
            if (withTags && text[i] == '<' && text.IndexOf('>', i) is var end and > 0 && ReadTag(text.AsSpan(i + 1, end - i - 1)))
            {
                i = end + 1;
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var length);
            i += length;
            if (rune.Value == '\n') EndLine();
            else if (rune.Value != '\r') Add(rune.Value);
        }
    }

    void Add(int codepoint)
    {
        if (letters.Count > 0 && codepoint < char.MaxValue && NeverFirstInLine.Contains((char)codepoint))
            CollectionsMarshal.AsSpan(letters)[^1].AllowsBreak = false;
        var character = App.Fonts.Find(style.Face, codepoint);
        letters.Add(new()
        {
            Character = character, Size = size, Advance = character.Advance * size, Color = color, Struck = struck > 0,
            IsSpace = codepoint == ' ', AllowsBreak = codepoint is ' ' or >= FirstIdeograph,
        });
    }

    void EndLine() => letters.Add(new() { EndsLine = true, IsSpace = true, Size = size });

    bool ReadTag(ReadOnlySpan<char> tag)
    {
        switch (tag)
        {
            case "br":
                EndLine();
                return true;
            case "s":
                struck++;
                return true;
            case "/s":
                struck--;
                return true;
            case "/size":
                size = sizes?.Count > 0 ? sizes.Pop() : style.Size;
                return true;
            case "/color":
                color = colors?.Count > 0 ? colors.Pop() : null;
                return true;
        }
        if (tag.StartsWith("size=") && tag[^1] == '%' && float.TryParse(tag[5..^1], CultureInfo.InvariantCulture, out var percent))
        {
            (sizes ??= []).Push(size);
            size = style.Size * percent / 100;
            return true;
        }
        if (tag.StartsWith("color=") && Color.TryHex(tag[6..], out var newColor))
        {
            (colors ??= []).Push(color);
            color = newColor;
            return true;
        }
        return tag.StartsWith("sprite") && ReadSprite(tag);
    }

    bool ReadSprite(ReadOnlySpan<char> tag)
    {
        var name = Attribute(tag, tag.StartsWith("sprite=") ? "sprite=" : "name=");
        if (App.Fonts.FindSprite(name.ToString()) is not { } sprite) return false;
        var tint = Color.TryHex(Attribute(tag, "color="), out var given) ? given : Color.White;
        letters.Add(new()
        {
            Sprite = sprite, Size = size, Advance = size * TextLayout.PictureHeight * sprite.Size.X / sprite.Size.Y, Color = tint, AllowsBreak = true,
        });
        return true;
    }

    static ReadOnlySpan<char> Attribute(ReadOnlySpan<char> tag, string start)
    {
        var at = tag.IndexOf(start);
        if (at < 0) return default;
        var value = tag[(at + start.Length)..];
        var end = value.IndexOf(' ');
        return (end < 0 ? value : value[..end]).Trim('"');
    }
}
