namespace Dunetrekka.Game;

/// <summary>A dressed pilot in the interface. He sits, as the outfits are drawn for that pose.</summary>
/// <param name="bodyParts">Each picture fills a rectangle of its own, which also holds its detail. Any may be missing.</param>
public sealed class PilotSkinnerUI(IReadOnlyDictionary<SkinPartElement, Image> bodyParts, bool showsDetails = true) : BasePilotSkinner
{
    readonly Queue<Image> detailsPool = [];
    readonly Dictionary<SkinPartElement, Image> detailsActive = [];

    protected override bool ShowSkinDetails => showsDetails;

    public override SceneObject? GetPartTransform(SkinPartElement part) => PictureOf(part)?.Object.Parent;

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

    protected override void ApplyDetails(RoverPilotSkinDataItem skin)
    {
        foreach (var detail in skin.GetSkinPartDetailItem())
        {
            RemoveDetail(detail.SkinPart);
            if (detail.Model is not { } picture || PictureOf(detail.SkinPart)?.Sprite is not { } body) continue;
            var holder = GetPartTransform(detail.SkinPart)!.Rect!;
            var fit = Math.Min(holder.Width / body.Size.X, holder.Height / body.Size.Y);
            var image = detailsActive[detail.SkinPart] = detailsPool.TryDequeue(out var free) ? free : holder.AddPicture("Detail", picture, 0);
            image.Object.SetParent(holder.Object, keepPlace: false);
            image.Sprite = picture;
            image.Object.Name = picture.Name;
            image.Object.SiblingIndex = 0;
            image.Object.Active = true;
            image.Pin(At.Center, detail.Offset * fit, picture.Size * fit);
        }
    }

    protected override void RemoveDetail(SkinPartElement part)
    {
        if (!detailsActive.Remove(part, out var detail)) return;
        detail.Object.Active = false;
        detailsPool.Enqueue(detail);
    }

    protected override void SetArmSR(Sprite sprite) => PictureOf(SkinPartElement.Arm)?.Sprite = sprite;
    protected override void SetAssSR(Sprite sprite) => PictureOf(SkinPartElement.Ass)?.Sprite = sprite;
    protected override void SetBackArmSR(Sprite sprite) => PictureOf(SkinPartElement.BackArm)?.Sprite = sprite;
    protected override void SetBackFootSR(Sprite sprite) => PictureOf(SkinPartElement.BackFoot)?.Sprite = sprite;
    protected override void SetBackForearmSR(Sprite sprite) => PictureOf(SkinPartElement.BackForearm)?.Sprite = sprite;
    protected override void SetBackLegSR(Sprite sprite) => PictureOf(SkinPartElement.BackLeg)?.Sprite = sprite;
    protected override void SetBellySR(Sprite sprite) => PictureOf(SkinPartElement.Belly)?.Sprite = sprite;
    protected override void SetFootSR(Sprite sprite) => PictureOf(SkinPartElement.Foot)?.Sprite = sprite;
    protected override void SetForeArmSR(Sprite sprite) => PictureOf(SkinPartElement.ForeArm)?.Sprite = sprite;
    protected override void SetHeadSR(Sprite sprite) => PictureOf(SkinPartElement.Head)?.Sprite = sprite;
    protected override void SetLegSR(Sprite sprite) => PictureOf(SkinPartElement.Leg)?.Sprite = sprite;
    protected override void SetNeckSR(Sprite sprite) => PictureOf(SkinPartElement.Neck)?.Sprite = sprite;
    protected override void SetTorsoSR(Sprite sprite) => PictureOf(SkinPartElement.Torso)?.Sprite = sprite;

    Image? PictureOf(SkinPartElement part) => bodyParts.GetValueOrDefault(part);
}
