using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A part whose pictures swell and shift.</summary>
public sealed class RoverShadowAirbagItem(IReadOnlyList<SpriteRenderer> spriteRendererList) : RoverShadowBaseItem
{
    public const string SPRITE_RENDERER_SIZE = "a", SPRITE_POSITION = "aP", SPRITE_ROTATION = "aR";

    readonly Piece[] bags = [.. spriteRendererList.Select((picture, index) => new Piece(picture, index))];

    public override List<ShadowParam> TakeParams()
    {
        var pairs = base.TakeParams();
        foreach (var bag in bags) bag.Take(pairs);
        return pairs;
    }

    public override void Show(int record, float share)
    {
        base.Show(record, share);
        foreach (var bag in bags) bag.Show(record, share);
    }

    protected override void MakeSequence(string[] pieces)
    {
        base.MakeSequence(pieces);
        foreach (var bag in bags) bag.Add(pieces);
    }

    sealed class Piece(SpriteRenderer picture, int index)
    {
        readonly string sizeKey = SPRITE_RENDERER_SIZE + index, placeKey = SPRITE_POSITION + index, turnKey = SPRITE_ROTATION + index;
        readonly Samples width = new(), height = new(), x = new(), y = new(), turn = new();

        Vector2 Size => picture.Size ?? picture.Sprite!.Size / Sprite.UnitsPerMetre;

        public void Take(List<ShadowParam> pairs)
        {
            AddTwo(sizeKey, Size);
            AddTwo(placeKey, picture.Object.LocalPosition);
            pairs.Add(new(turnKey, Hundredths(picture.Object.LocalRotation)));

            void AddTwo(string key, Vector2 both) =>
                pairs.Add(new(key, FloatRounding.ToIntFromFloat(both.X), FloatRounding.ToIntFromFloat(both.Y)));
        }

        public void Add(string[] pieces)
        {
            AddPair(sizeKey, width, height, Size);
            AddPair(placeKey, x, y, picture.Object.LocalPosition);
            turn.Add(picture.Object.LocalRotation, NumberOf(pieces, turnKey) ?? throw Missing(turnKey));

            void AddPair(string key, Samples first, Samples second, Vector2 asBuilt)
            {
                if (ValueOf(pieces, key)?.Split(key) is not [var one, var other]) throw Missing(key);
                first.Add(asBuilt.X, FloatRounding.ToFloatFromIntStr(one));
                second.Add(asBuilt.Y, FloatRounding.ToFloatFromIntStr(other));
            }
        }

        public void Show(int record, float share)
        {
            var eased = (float)Ease.OutQuad.At(share);
            picture.Size = new(width.At(record, share), height.At(record, share));
            picture.Object.LocalPosition = new(x.At(record, eased), y.At(record, eased));
            picture.Object.LocalRotation = turn.AngleAt(record, eased);
        }

        static FormatException Missing(string key) => new($"An airbag's frame lacks {key}.");
    }
}
