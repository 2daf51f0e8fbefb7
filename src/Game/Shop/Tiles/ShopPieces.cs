using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>What the tiles of the shop are made of.</summary>
public static class ShopPieces
{
    public const float Gap = 16, TallTileHeight = 752;

    public static readonly Vector2 SmallTile = new(364, (TallTileHeight - Gap) / 2);

    extension(Component parent)
    {
        public T AddTile<T>(string name) where T : ShopItemUI, new() => parent.AddTile(name, new T());

        public T AddTile<T>(string name, T tile) where T : ShopItemUI
        {
            var place = parent.AddRect(name).Object;
            place.Active = false;
            place.Add(tile).Compose();
            place.Active = true;
            return tile;
        }

        /// <summary>A heap that fills the ground of a small tile, with its amount in the corner.</summary>
        internal BaseCurrencyContainerUI AddHeap(TextStyle? style = null)
        {
            var heap = parent.AddPicture("Heap", Art.Icon("gift"), 0).Stretch(new(8, 6, 8, 14));
            var plate = parent.AddRow("Plate", 0, new(18, 0, 10, 0), At.Center).InWell().Pin(At.BottomRight, new(-8, 14));
            var amount = plate.AddLabel("Amount", "", (style ?? Texts.Count) with { Wraps = false });
            plate.Sized(height: amount.Style.Size * 1.5f);
            return parent.Object.Add(new BaseCurrencyContainerUI(heap, amount) { ShowCurrencyIconInText = true });
        }

        /// <summary>Marks what has been taken.</summary>
        internal Image AddStamp() => parent.AddPicture("Stamp", App.Assets.Sprite("ui/shop/sold_stamp"), 132).Pin(At.Center, new(0, 6));

        /// <summary>Passes its clicks on to a button, while that one can be seen, and lights it up under the pointer.</summary>
        internal void AlsoClicks(CustomButton button)
        {
            parent.OnClick(() =>
            {
                if (button.IsRunning) button.OnPointerClick(new());
            });
            parent.Get<Button>()!.IsLit().Subscribe(isLit =>
            {
                if (isLit) button.OnPointerEnter(new());
                else button.OnPointerExit(new());
            });
        }
    }
}
