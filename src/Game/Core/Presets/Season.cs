namespace Dunetrekka.Game;

/// <summary>Christmas, as far as the game is concerned. Another end in the preferences opens it again.</summary>
public static class Season
{
    static readonly DateTime end = new(2023, 1, 11, 0, 0, 0, DateTimeKind.Utc);

    public static bool IsOpen => TimeManager.Instance.RealUtcTime < End;

    static DateTime End => TimeManager.ParseUtc(App.Preferences.GetText(PrefsPresets.SeasonEnd)) ?? end;
}
