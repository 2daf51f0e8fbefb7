namespace Dunetrekka.Game;

/// <summary>A part is new until the player has looked at it.</summary>
public sealed class PartNotifier(UserProgress userProgress, RoverPartDataItem part) : INotifier
{
    public bool HasNew => userProgress.IsRoverPartBought(part.ID) && !userProgress.SeemedParts.Value.Contains(part.ID);
}
