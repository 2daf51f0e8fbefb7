namespace Dunetrekka.Game;

/// <summary>A part whose cards a chest may hold.</summary>
/// <param name="Weight">Its chance beside those of the others.</param>
public sealed record GameChestContentDataItem(RoverPartDataItem Part, int Weight)
{
    /// <summary>How many more of its cards the player can use.</summary>
    public int GetAvalibleCount() => Math.Max(
        RoverPartsManager.Instance.CardsMaxCount(Part.ID) - (CoreData.BasicUserProgress!.PartCards.Value.GetValueOrDefault(Part.ID)?.Value ?? 0), 0);
}
