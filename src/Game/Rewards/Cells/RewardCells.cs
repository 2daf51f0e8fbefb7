using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Cells in their usual layouts. A screen that wants another one hands its own pictures and labels to a cell.</summary>
public static class RewardCells
{
    static readonly TextStyle Painted = Texts.Button with { Color = Color.White, Wraps = false };

    extension(Component parent)
    {
        /// <summary>A part card with the number in its dark field.</summary>
        public BasePartContainerUI AddPartCell(string name, float width = PartCard.Width)
        {
            var card = parent.AddRewardPartCard(name, width);
            return card.Object.Add(new BasePartContainerUI(card.Picture, card.AddCardText("Quantity")) { Card = card });
        }

        /// <summary>A heap over its amount, laid out like a card but without one.</summary>
        public BaseCurrencyContainerUI AddCurrencyCell(string name, float width = PartCard.Width)
        {
            var cell = parent.AddCardPlace(name, width);
            return cell.Object.Add(new BaseCurrencyContainerUI(cell.AddCardPicture("Heap"), cell.AddCardText("Quantity"))
            {
                PaintTextToCurrencyColor = true, ShowCurrencyIconInText = true,
            });
        }

        public RewardSkinPartContainerUI AddSkinPartCell(string name, float width = PartCard.Width)
        {
            var cell = parent.AddCardPlace(name, width);
            var pilot = cell.AddCardPilot();
            return cell.Object.Add(new RewardSkinPartContainerUI(pilot, pilot.AddClothesFrames())
            {
                SkinName = cell.AddCardText("Name", 34),
            });
        }

        public BaseSkinContainerUI AddSkinCell(string name, float width = PartCard.Width)
        {
            var cell = parent.AddCardPlace(name, width);
            return cell.Object.Add(new BaseSkinContainerUI(cell.AddCardPilot(), cell.AddCardText("Quantity"))
            {
                PaintTextToCurrencyColor = true, ShowCurrencyIconInText = true,
            });
        }

        public BaseLocationContainerUI AddLocationCell(string name, float width = PartCard.Width)
        {
            var cell = parent.AddCardPlace(name, width);
            return cell.Object.Add(new BaseLocationContainerUI(cell.AddCardPicture("Planet"), cell.AddCardText("Quantity"))
            {
                Title = cell.AddCardText("Title", 38),
            });
        }

        /// <summary>A card with the planet's emblem before its scenery.</summary>
        public PlanetTitleUI AddPlanetTitle(string name, float width = PartCard.Width)
        {
            var card = parent.AddCardFace(name, RewardArt.CardOfThings, width);
            var window = card.AddChild<ClipArea>("Window").Over(20, 20, 180, 176);
            var scenery = window.AddPicture("Scenery", Art.Kit("picture"), 2 * width).Pin(At.Center);
            return card.Object.Add(new PlanetTitleUI(card.AddCardText("Name", 38), card.AddCardPicture("Emblem"), scenery));
        }

        public BaseChestContainerUI AddChestCell(string name, float size = 280)
        {
            var cell = parent.AddRect(name).Sized(size, size);
            return cell.Object.Add(new BaseChestContainerUI(Add(ChestType.Small), Add(ChestType.Medium), Add(ChestType.Big)));

            FadeScaleWithMaskAnimationUI Add(ChestType type)
            {
                var chest = cell.AddPicture(type.ToString(), SpriteHelperUI.Instance.GetChestSprite(type)!, size);
                var mask = chest.AddPicture("Mask", chest.Sprite!, size).Colored(Color.Clear);
                mask.Effects = new(Flash: 1);
                chest.Object.Active = false;
                return chest.Object.Add(new FadeScaleWithMaskAnimationUI(mask));
            }
        }

        public StoreChestContainerUI AddStoreChestCell(string name)
        {
            var tile = parent.AddImage(name, Art.Kit("tile"), SpriteFit.Sliced).Sized(400, 460);
            return tile.Object.Add(new StoreChestContainerUI(
                tile.AddLabel("Planet", "", Texts.Section with { Size = 30 }).Dock(Edge.Bottom, 48, new(24)),
                tile.AddLabel("Rarity", "", Texts.Section).Dock(Edge.Top, 56, new(24)), tile.AddImage("Chest", null), tile));
        }

        /// <summary>A card whose part is set by somebody else.</summary>
        internal PartCard AddRewardPartCard(string name, float width)
        {
            var card = parent.AddPartCard(name, part: RewardArt.Present, width: width);
            card.Get<Image>()!.CatchesPointer = false;
            return card;
        }

        internal Rect AddCardPlace(string name, float width) => parent.AddRect(name).Sized(width, width * PartCard.Height / PartCard.Width);

        internal Image AddCardFace(string name, Sprite face, float width) =>
            parent.AddCardPlace(name, width).Object.Add(new Image { Sprite = face, CatchesPointer = false });

        /// <summary>A picture in the window of a card.</summary>
        internal Image AddCardPicture(string name) => parent.AddPicture(name, RewardArt.Present, 0).Over(30, 28, 160, 160);

        /// <summary>A text in the dark field of a card.</summary>
        /// <param name="size">On a card of the usual width.</param>
        internal Label AddCardText(string name, float size = 42) =>
            parent.AddLabel(name, "", Painted with { Size = size * parent.CardScale }).Over(24, 202, 172, 54);

        internal PilotSkinnerUI AddCardPilot() =>
            parent.AddPilot("Pilot", 176 * parent.CardScale).Pin(At.Center, new(0, 30 * parent.CardScale));

        /// <summary>A flag on the corner of a card that says "new".</summary>
        internal Sign AddNewFlag()
        {
            var flag = parent.AddPicture("New", SpriteHelperUI.Instance.RedFlag, 0).Over(138, -14, 104, 54);
            var text = flag.AddLabel("Text", TextPresets.NEW, Painted with { Size = 28 * parent.CardScale }).Stretch();
            text.Object.LocalRotation = 7;
            return flag.Object.Add(new Sign(text));
        }

        float CardScale => parent.Object.Rect!.Width / PartCard.Width;
    }

    internal static ClothesFrames AddClothesFrames(this PilotSkinnerUI pilot)
    {
        var size = pilot.Object.Rect!.Width;
        return new(Add("Helmet", new(-0.03f, 0.26f), new(0.68f, 0.52f)), Add("Chest", new(0.02f, -0.04f), new(0.7f, 0.36f)),
            Add("Pants", new(0.07f, -0.29f), new(0.72f, 0.38f)));

        Rect Add(string name, Vector2 place, Vector2 share)
        {
            const float DrawnFor = 270;
            var frame = pilot.AddImage(name + "Frame", Art.Kit("selection"), SpriteFit.Sliced).Pin(At.Center, place * size, share * DrawnFor);
            frame.Object.LocalScale = new(size / DrawnFor);
            return frame.Rect;
        }
    }
}
