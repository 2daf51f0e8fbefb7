namespace Dunetrekka.Game;

/// <summary>A section of the shop: its tiles below a heading, with a tip and, where its goods renew, a timer.</summary>
public sealed class ShopGroupControlerUI(Label header, UITimer timer, Arranger items) : Component
{
    public UITimer Timer => timer;

    /// <summary>What the tiles are added to.</summary>
    public Arranger Items => items;

    /// <param name="addItems">Adds the row or grid for the tiles; a row if there is none.</param>
    public static ShopGroupControlerUI Make(Component parent, string name, InGameText tip, Func<Component, Arranger>? addItems = null)
    {
        var group = parent.AddColumn(name, 10, alignment: At.TopLeft);
        var heading = group.AddRow("Heading", 16, new(8, 0, 0, 0)).Sized(height: 60);
        var header = heading.AddLabel("Header", "", Texts.Section with { Size = 44, Wraps = false });
        var info = heading.AddRoundButton("Info", "info", size: 60);
        var anchor = info.AddTip(body: tip);
        info.Clicked += () => anchor.RotateStates();
        parent.Object.GetAbove<StrongScrollRect>()?.OnValueChanged += _ => anchor.Close(force: true);
        heading.AddRect("Gap").Sized(8);
        var timer = heading.AddTimer("Timer");
        timer.Object.Active = false;
        return group.Object.Add(new ShopGroupControlerUI(header, timer, addItems?.Invoke(group) ?? group.AddRow("Items", ShopPieces.Gap)));
    }

    /// <summary>A section of small tiles in two rows, which <see cref="Fill"/> keeps.</summary>
    public static ShopGroupControlerUI Make<T>(Component parent, string name, InGameText tip) where T : ShopItemUI, new() => Make(
        parent, name, tip,
        group => group.AddGrid("Items", ShopPieces.SmallTile, ShopPieces.Gap, columns: 1).WithItems(grid => grid.AddTile<T>("Tile")));

    public void SetHeader(string text) => header.Text = text;

    /// <param name="format">Stands before the time.</param>
    public void SetTime(DateTime time, string format)
    {
        timer.Object.Active = true;
        timer.SetTime(time, format);
    }

    /// <summary>Gives each of the goods a tile. Without any the section hides.</summary>
    public TTile[] Fill<TTile, TGoods>(IReadOnlyCollection<TGoods> goods, Action<TTile, TGoods> connector) where TTile : ShopItemUI
    {
        Object.Active = goods.Count > 0;
        ((Grid)items).Columns = (goods.Count + 1) / 2;
        return CollectionInstantiator.Update(items, goods, connector);
    }
}
