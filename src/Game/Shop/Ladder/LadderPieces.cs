using System.Numerics;

namespace Dunetrekka.Game;

public static class LadderPieces
{
    const float ButtonHeight = 88;

    /// <summary>Fills a group with small chests in two rows, and the head at their end.</summary>
    public static AdLadderController AddLadder(this ShopGroupControlerUI group)
    {
        group.Timer.Object.Active = true;
        var small = ShopPieces.SmallTile with { X = 300 };
        var steps = group.Items.AddGrid("Steps", small, ShopPieces.Gap, AdLadderController.Rows / 2);
        UIAdLadderItem[] rows =
            [.. Enumerable.Range(1, AdLadderController.Rows).Select(i => AddChest(steps, $"Step{i}", small, isHead: false).Item)];

        var (head, foot) = AddChest(group.Items, "Head", new(400, ShopPieces.TallTileHeight), isHead: true);
        var progress = foot.AddColumn("Progress", 6, new(20, 4, 20, 0), At.Center, stretches: true).InWell().Stretch();
        progress.AddLabel("Caption", "", Texts.Label).Object.Add(new UITextLocalization { TextEnum = InGameText.LADDER_AD_WATCHING_PROGRESS });
        var slider = progress.AddCardSlider("Ads", hasIcon: false, isShop: true);
        return group.Object.Add(new AdLadderController(head.Object.Add(new HeadAdLadderItem(head, progress.Object, slider)), rows, group.Timer));
    }

    static (UIAdLadderItem Item, Rect Foot) AddChest(Component parent, string name, Vector2 size, bool isHead)
    {
        var tile = parent.AddColumn(name, isHead ? 12 : 6, new(16, 18, 16, 18), stretches: true)
            .WithBackground(Art.Kit(isHead ? "tile_gold" : "tile")).Sized(size.X, size.Y);
        var ground = tile.AddRect("Picture").OnLight(isHead ? LightColor.Lime : LightColor.Blue).Grow();
        var shine = ground.AddHalo("Shine", Color.White).Pin(At.Center, default, new(size.X - 48));
        if (isHead) ground.AddRays("Rays", Colors.Reward.WithAlpha(0.5f)).Pin(At.Center, default, new(size.X - 40));
        var heap = ground.AddHeap(isHead ? Texts.BigButton : null);

        var foot = tile.AddRect("Foot").Sized(height: isHead ? 112 : ButtonHeight);
        var watch = foot.AddButton("Watch", isHead ? ButtonColor.Primary : ButtonColor.Secondary).AsWary().Stretch();
        ground.AlsoClicks(watch);
        ground.Object.Add<WaryButton>();
        return (tile.Object.Add(new UIAdLadderItem(shine, heap, watch, foot.AddIcon("check", ButtonHeight - 8))), foot);
    }
}
