namespace Dunetrekka.Game;

/// <summary>A dressed pilot in the interface. He sits, as the outfits are drawn for that pose.</summary>
/// <param name="bodyParts">Each picture fills a rectangle of its own, which also holds its detail. Any may be missing.</param>
public sealed class PilotSkinnerUI(IReadOnlyDictionary<SkinPartElement, Image> bodyParts, bool showsDetails = true) : BasePilotSkinner
{
    readonly Queue<Image> detailsPool = [];
    readonly Dictionary<SkinPartElement, Image> detailsActive = [];

    protected override bool ShowSkinDetails => showsDetails;

    public Rect? GetPartTransform(SkinPartElement skinPartElement) => bodyParts.GetValueOrDefault(skinPartElement)?.Object.Parent!.Rect;

    /// <summary>Back to the clothes that every pilot begins with.</summary>
    public void TakeOffSkins()
    {
        foreach (var part in bodyParts.Keys)
        {
            RemoveDetail(part);
            Dress(part, App.Assets.Sprite(PartBlueprints.Pilot.SpriteOf(NameOf(part))));
        }
    }

    /// <summary>All parts of the body, the hindmost first.</summary>
    internal static IEnumerable<SkinPartElement> DrawingOrder =>
        PartBlueprints.Pilot.Pictures.Keys.Join(Enum.GetValues<SkinPartElement>(), name => name, NameOf, (_, part) => part);

    protected override void Dress(SkinPartElement part, Sprite picture) => bodyParts.GetValueOrDefault(part)?.Sprite = picture;

    protected override void AddDetail(RoverPilotSkinPartDetailDataItem detail)
    {
        if (detail.Model is not { } picture || bodyParts.GetValueOrDefault(detail.SkinPart)?.Sprite is not { } body) return;
        var holder = GetPartTransform(detail.SkinPart)!;
        var fit = Math.Min(holder.Width / body.Size.X, holder.Height / body.Size.Y);
        var image = detailsActive[detail.SkinPart] = detailsPool.TryDequeue(out var free) ? free : holder.AddPicture("Detail", picture, 0);
        image.Object.SetParent(holder.Object, keepPlace: false);
        (image.Sprite, image.Object.Name, image.Object.SiblingIndex, image.Object.Active) = (picture, picture.Name, 0, true);
        image.Pin(At.Center, detail.Offset * fit, picture.Size * fit);
    }

    protected override void RemoveDetail(SkinPartElement part)
    {
        if (!detailsActive.Remove(part, out var detail)) return;
        detail.Object.Active = false;
        detailsPool.Enqueue(detail);
    }
}
