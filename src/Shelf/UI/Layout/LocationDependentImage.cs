namespace Dunetrekka.Game;

/// <summary>Whenever it is switched on, shows the picture for the planet of the current mission, or none if it has no such picture.</summary>
public sealed class LocationDependentImage(Image image, params LocationDependentImage.LocationImage[] locationImages) : Component
{
    /// <param name="LocationID">In lower case.</param>
    public readonly record struct LocationImage(string LocationID, Sprite LocationSprite);

    protected override void OnEnabled()
    {
        var location = CoreData.BasicUserProgress?.CurrentMission.Location.ID.ToLowerInvariant();
        image.Sprite = Array.Find(locationImages, entry => entry.LocationID == location).LocationSprite;
    }
}
