namespace Dunetrekka.Game;

/// <summary>Shows or hides something of a part by whether the player has the part's extra.</summary>
public sealed class RoverPartExtraSpecialPhysics(SceneObject thing, bool enabledOnExtra) : RoverPartBaseSpecialPhysics
{
    /// <summary>Whether it comes with the extra; otherwise it goes with it.</summary>
    public bool EnabledOnExtra => enabledOnExtra;

    protected override void SetupProperties() =>
        thing.Active = RoverPartsManager.Instance.IsExtraPropertyOwned(Part.PartDataItem.ID) == EnabledOnExtra;
}
