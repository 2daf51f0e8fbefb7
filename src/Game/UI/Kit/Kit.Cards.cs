using System.Numerics;

namespace Dunetrekka.Game;

public static partial class Kit
{
    /// <summary>A card of a part, or a free place. All else that it can show is set on the card, as often as needed.</summary>
    public static PartCard AddPartCard(
        this Component parent, string name, RarityType rarity = RarityType.Common, Sprite? part = null, float width = PartCard.Width)
    {
        var face = parent.AddImage(name, null).Sized(width, width * PartCard.Height / PartCard.Width);
        return face.Object.Add(new PartCard(face, width / PartCard.Width) { Rarity = rarity, Part = part });
    }

    /// <summary>Lays a piece over a part of a card, given in the units of its drawing from the upper left.</summary>
    internal static T Over<T>(this T piece, float left, float top, float width, float height) where T : Component
    {
        var size = new Vector2(PartCard.Width, PartCard.Height);
        var corner = new Vector2(left, PartCard.Height - top - height);
        piece.Object.Rect!.Set(corner / size, (corner + new Vector2(width, height)) / size, At.Center, default, default);
        return piece;
    }
}
