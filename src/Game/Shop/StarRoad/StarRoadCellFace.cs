using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The pieces that every cell of the star road has: a tile with a picture on its left and words on its right.</summary>
public sealed class StarRoadCellFace
{
    public static readonly Vector2 Size = new(580, 236);

    static readonly TextStyle Words = Texts.PopupTitle with { Color = Color.White };

    OutfitPicture? outfit;

    public StarRoadCellFace(Component parent, bool isPremium)
    {
        Button = parent.AddLockableButton("Cell", Art.Kit(isPremium ? "tile_gold" : "tile"), Art.Kit("tile")).Pin(At.Center, default, Size);
        MainBackground = Kit.LitGround(isPremium ? LightColor.Purple : LightColor.Blue);
        Background = Button.AddImage("Background", MainBackground, SpriteFit.Sliced).IgnoringLayout().Stretch(new(14, 16, 14, 20));
        Content = Background.Object.Add<Group>();
        Picture = Background.AddRect("Picture").Pin(At.Left, new(16, 0), new(240, 184));
        Caption = Background.AddColumn("Caption", alignment: At.Center, stretches: true).Stretch(new(264, 12, 20, 12));
        ReadyShine = Background.AddCrossingShine("Shine").Object;

        var frame = Button.AddRect("Frame").IgnoringLayout().Pin(At.Center, default, Size - new Vector2(14));
        Border = frame.AddPicture("Border", Art.Kit("border_stroke"), 11).Colored(Colors.Reward).Pin(At.Center).Rect;
        Checkmark = Button.AddIcon("check", 100).IgnoringLayout().Pin(At.Center, Size / 2 - new Vector2(30));
        if (isPremium) Lock = Button.AddIcon("lock", 92).IgnoringLayout().Pin(At.Center, new(26 - Size.X / 2, Size.Y / 2 - 34));
    }

    public CustomButtonWithMainSpriteSwap Button { get; }
    public Image Background { get; }
    public Group Content { get; }
    public Sprite MainBackground { get; }
    public Sprite ReadyBackground { get; } = Kit.LitGround(LightColor.Lime);
    public SceneObject ReadyShine { get; }
    public Rect Picture { get; }
    public Image Checkmark { get; }

    /// <summary>The light that runs around the tile.</summary>
    public Rect Border { get; }

    /// <summary>The padlock, which only cells in the row of the star pass have.</summary>
    public Image? Lock { get; }

    Stack Caption { get; }

    public Image AddGlow() => Picture.AddHalo("Glow", Color.White).Pin(At.Center, default, new(280, 220));

    public Image AddReward() => Picture.AddPicture("Reward", RewardArt.Present, 172).Pin(At.Center);

    public Label AddWords(string name, float size) => Caption.AddLabel(name, "", Words with { Size = size }).Sized(height: 88);

    /// <summary>An outfit that comes with the reward is shown by its helmet.</summary>
    public void ShowOutfit(CompositeResource reward)
    {
        if (reward.PilotSkins.Count > 0) outfit ??= OutfitPicture.AddTo(Picture, 104).Pin(At.Center, new(92, -40));
        outfit?.Show(reward.PilotSkins);
    }
}
