namespace Dunetrekka.Game;

/// <summary>On every part that looks different with its extra: shows whether the player has that.</summary>
public sealed class RoverPartExtraSpecialPhysics : RoverPartBaseSpecialPhysics
{
    protected override void SetupProperties()
    {
        var isOwned = RoverPartsManager.Instance.IsExtraPropertyOwned(Part.PartDataItem.ID);
        foreach (var (name, picture) in Part.Figure.Pictures)
            if (Part.Blueprint.Pictures[name].Shown == PictureShown.WithExtra) picture.Object.Active = isOwned;
    }
}
