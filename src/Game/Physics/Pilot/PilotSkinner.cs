/*
 * Puts skin pictures on the figure's own renderers and hangs details on them as child objects. The
 * base class calls RemoveDetail before AddDetail for the same body part, so details holds at most
 * one live object for each.
 */
namespace Dunetrekka.Game;

/// <summary>Dresses a pilot in the world.</summary>
public sealed class PilotSkinner(Figure figure) : BasePilotSkinner
{
    readonly Dictionary<SkinPartElement, SpriteRenderer> details = [];

    protected override bool ShowSkinDetails => true;

    /// <summary>Lets him be seen before everything around him.</summary>
    public void IncreaseSortingOrder(int incrementCount)
    {
        // Raises whole groups, which leaves the order of renderers inside them unchanged.
        foreach (var group in new[] { Object, Object.Parent! })
            if (group.Get<SortingGroup>() is { } sorted) sorted.SortingOrder += incrementCount;
    }

    protected override void Dress(SkinPartElement part, Sprite picture) => figure.Pictures[NameOf(part)].Sprite = picture;

    protected override void AddDetail(RoverPilotSkinPartDetailDataItem detail)
    {
        var behind = figure.Pictures[NameOf(detail.SkinPart)];
        // As a child it moves with the body part, and one order lower it is drawn behind it.
        details[detail.SkinPart] = new SceneObject("Detail", behind.Object)
        {
            LocalPosition = detail.Offset / Sprite.UnitsPerMetre,
        }.Add(new SpriteRenderer { Sprite = detail.Model, SortingLayer = behind.SortingLayer, SortingOrder = behind.SortingOrder - 1 });
    }

    protected override void RemoveDetail(SkinPartElement part)
    {
        // Does nothing for a part without a detail.
        if (details.Remove(part, out var detail)) detail.Object.Destroy();
    }
}
