namespace Dunetrekka.Game;

/// <summary>A part pack is new until the shop has shown it.</summary>
public sealed class PartPackNotifier(UserProgress userProgress, string packId) : INotifier
{
    public bool HasNew => userProgress.AvailablePartPacks.Value.TryGetValue(packId, out var end)
        && PartPacksManager.Instance.IsAvailable(packId)
        && (PartPacksManager.Instance.IsAlwaysAvailable(packId) || end > TimeManager.Instance.RealUtcTime)
        && !OfferMarks.Has(packId);
}
