namespace Dunetrekka.Game;

/// <summary>Dresses a pilot in the world.</summary>
public sealed class PilotSkinner(Figure figure) : BasePilotSkinner
{
    readonly Queue<SpriteRenderer> detailsPool = [];
    readonly Dictionary<SkinPartElement, SpriteRenderer> detailsActive = [];

    protected override bool ShowSkinDetails => true;

    /// <summary>Lets him be seen before everything around him.</summary>
    public void IncreaseSortingOrder(int incrementCount)
    {
        foreach (var group in new[] { Object, Object.Parent! })
            if (group.Get<SortingGroup>() is { } sorted) sorted.SortingOrder += incrementCount;
    }

    public override SceneObject? GetPartTransform(SkinPartElement part) => figure.Pictures.GetValueOrDefault(NameOf(part))?.Object;

    protected override void ApplyDetails(RoverPilotSkinDataItem skin)
    {
        foreach (var detail in skin.GetSkinPartDetailItem())
        {
            RemoveDetail(detail.SkinPart);
            if (detail.Model is not { } sprite || GetPartTransform(detail.SkinPart) is not { } parent) continue;
            var picture = detailsActive[detail.SkinPart] =
                detailsPool.TryDequeue(out var free) ? free : new SceneObject("Detail", parent).Add<SpriteRenderer>();
            var thing = picture.Object;
            var body = PictureOf(detail.SkinPart);
            thing.SetParent(parent, keepPlace: false);
            picture.Sprite = sprite;
            picture.SortingLayer = body.SortingLayer;
            picture.SortingOrder = body.SortingOrder - 1;
            thing.Name = sprite.Name;
            thing.LocalPosition = detail.Offset / Sprite.UnitsPerMetre;
            thing.Active = true;
        }
    }

    protected override void RemoveDetail(SkinPartElement part)
    {
        if (!detailsActive.Remove(part, out var detail)) return;
        detail.Object.Active = false;
        detailsPool.Enqueue(detail);
    }

    protected override void SetArmSR(Sprite sprite) => PictureOf(SkinPartElement.Arm).Sprite = sprite;
    protected override void SetAssSR(Sprite sprite) => PictureOf(SkinPartElement.Ass).Sprite = sprite;
    protected override void SetBackArmSR(Sprite sprite) => PictureOf(SkinPartElement.BackArm).Sprite = sprite;
    protected override void SetBackFootSR(Sprite sprite) => PictureOf(SkinPartElement.BackFoot).Sprite = sprite;
    protected override void SetBackForearmSR(Sprite sprite) => PictureOf(SkinPartElement.BackForearm).Sprite = sprite;
    protected override void SetBackLegSR(Sprite sprite) => PictureOf(SkinPartElement.BackLeg).Sprite = sprite;
    protected override void SetBellySR(Sprite sprite) => PictureOf(SkinPartElement.Belly).Sprite = sprite;
    protected override void SetFootSR(Sprite sprite) => PictureOf(SkinPartElement.Foot).Sprite = sprite;
    protected override void SetForeArmSR(Sprite sprite) => PictureOf(SkinPartElement.ForeArm).Sprite = sprite;
    protected override void SetHeadSR(Sprite sprite) => PictureOf(SkinPartElement.Head).Sprite = sprite;
    protected override void SetLegSR(Sprite sprite) => PictureOf(SkinPartElement.Leg).Sprite = sprite;
    protected override void SetNeckSR(Sprite sprite) => PictureOf(SkinPartElement.Neck).Sprite = sprite;
    protected override void SetTorsoSR(Sprite sprite) => PictureOf(SkinPartElement.Torso).Sprite = sprite;

    SpriteRenderer PictureOf(SkinPartElement part) => figure.Pictures[NameOf(part)];
}
