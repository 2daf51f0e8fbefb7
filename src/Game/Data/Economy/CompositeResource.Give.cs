namespace Dunetrekka.Game;

public sealed partial class CompositeResource
{
    /// <summary>Credits currencies, part cards, planets and clothes to the player, or nothing when one of them is unknown.</summary>
    /// <param name="updateBar">Whether the counters on the screen follow at once.</param>
    public void Give(bool updateBar)
    {
        if (Given) throw new InvalidOperationException($"CompositeResource <{this}> has already given");
        var progress = CoreData.BasicUserProgress!;
        var newParts = RoverPartCards.Keys.Except(progress.RoverParts.Value.Keys)
            .Select(RoverPartsManager.Instance.GetGameItemByID).ToList();
        var newMissions = Locations.SelectMany(location => GameLocationsManager.Instance.GetGameItemByID(location).CompanyMissions.Take(1))
            .Where(mission => !progress.IsMissionUnlocked(mission)).Select(mission => new CompanyUserMission(mission.ID)).ToList();
        Given = true;

        foreach (var (currency, amount) in CurrencyItems) CurrencyManager.AddCurrency(new(amount, currency), updateBar);
        foreach (var (part, count) in RoverPartCards)
            if (progress.PartCards.Value.TryGetValue(part, out var cards)) cards.Value += count;
            else progress.PartCards.Value.Add(part, new(count));
        foreach (var part in newParts) progress.RoverParts.Value.Add(part.ID, new(part, part.FirstLevel, part.FirstAmount, extra: false));
        foreach (var mission in newMissions) progress.CompanyMissions.Value.Add(mission.ID, mission);
        if (newMissions.Count > 0) progress.CompanyMissions.ForceNotify();
        progress.AvailablePilotSkins.Value.AddRange(PilotSkins.Except(progress.AvailablePilotSkins.Value));
    }
}
