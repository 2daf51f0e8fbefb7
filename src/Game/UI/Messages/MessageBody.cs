using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What most messages consist of: a picture, a text beside it, and buttons below.</summary>
sealed class MessageBody
{
    public static readonly Vector2 PopupSize = new(1080, 600);

    const int LongText = 120;

    static readonly TextStyle Sentence = Texts.Label with { Size = 40, Shrinks = false }, Report = Sentence with { Size = 26, Align = At.Left };

    readonly Image picture;
    readonly Label text;

    public MessageBody(Popup popup)
    {
        var rows = popup.Body.AddColumn("Content", 24, stretches: true).Stretch();
        var message = rows.AddRow("Message", 40, stretches: true).Grow();
        message.Object.Add<ClipArea>();
        picture = message.AddPicture("Picture", Art.Icon("info"), 230);
        text = message.AddLabel("Text", "").Grow();
        Buttons = rows.AddRow("Buttons", 20, alignment: At.Center);
    }

    public Stack Buttons { get; }

    /// <summary>For a text from outside, whose tags are not to be read.</summary>
    public bool IsVerbatim { init => text.IsVerbatim = value; }

    public string Icon { set => picture.Sprite = Art.Icon(value); }

    public Sprite Picture { set => picture.Sprite = value; }

    public string Text
    {
        get => text.Text;
        set
        {
            text.Text = value;
            text.Style = value.Length > LongText ? Report : Sentence;
        }
    }
}
