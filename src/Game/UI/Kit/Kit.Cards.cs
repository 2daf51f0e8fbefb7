using System.Numerics;

namespace Dunetrekka.Game;

public static partial class Kit
{
    public static PartCard AddPartCard(this Component parent, string name, Rarity rarity, Sprite part, float width = PartCard.Width) =>
        AddCard(parent, name, Art.Kit("card", rarity), width, part);

    public static PartCard AddLockedCard(this Component parent, string name, Sprite part, float width = PartCard.Width)
    {
        const float ShadowAlpha = 0.28f;
        var card = AddCard(parent, name, Art.Kit("card_locked"), width, part);
        card.Object.Find("Part")!.Get<Image>()!.Color = Color.White.WithAlpha(ShadowAlpha);
        card.AddIcon("lock").Over(62, 60, 96, 96);
        return card;
    }

    /// <summary>A free place.</summary>
    public static PartCard AddEmptyCard(this Component parent, string name, float width = PartCard.Width)
    {
        var card = AddCard(parent, name, Art.Kit("card_empty"), width, null);
        card.AddIcon("plus").Over(70, 100, 80, 80).Color = Color.White.WithAlpha(0.6f);
        return card;
    }

    /// <summary>Lays a piece over a part of a card, given in the units of its drawing from the upper left.</summary>
    internal static T Over<T>(this T piece, float left, float top, float width, float height) where T : Component
    {
        var size = new Vector2(PartCard.Width, PartCard.Height);
        var corner = new Vector2(left, PartCard.Height - top - height);
        piece.Object.Rect!.Set(corner / size, (corner + new Vector2(width, height)) / size, At.Center, default, default);
        return piece;
    }

    static PartCard AddCard(Component parent, string name, Sprite face, float width, Sprite? part)
    {
        var card = parent.AddImage(name, face).Sized(width, width * PartCard.Height / PartCard.Width);
        var picture = part is null ? null : card.AddImage("Part", part).Over(40, 38, 140, 140);
        if (picture is not null) (picture.PreservesAspect, picture.CatchesPointer) = (true, false);
        return card.Object.Add(new PartCard(card.Rect, picture, width / PartCard.Width));
    }
}
