namespace Dunetrekka.Game;

/// <summary>Tells of new daily tasks until the player has looked at them, and of a reward that waits.</summary>
public sealed class AgendaNotifier(AgendasManager agendasManager) : INotifier
{
    public bool HasNew => !ActiveSlots.SequenceEqual(SeenSlots);

    public int TargetsCount => agendasManager.Agendas.Any(agenda => agenda is { Completed: true, Claimed: false })
        || agendasManager.Gifts.Any(gift => gift.CanClaimByDesign && gift.Medals <= agendasManager.CurrentMedals) ? 1 : 0;

    static string[] SeenSlots =>
        App.Preferences.GetText(PrefsPresets.LastSeenAgendas).Split(ConfigPresets.ListSeparator, StringSplitOptions.RemoveEmptyEntries);

    IEnumerable<string> ActiveSlots => agendasManager.Agendas.Select(agenda => agenda.TimestampedID);

    public void SeeNew() => App.Preferences.Set(PrefsPresets.LastSeenAgendas, string.Join(ConfigPresets.ListSeparator, ActiveSlots));
}
