namespace Dunetrekka.Game;

/// <summary>What the start of the game loads, for everybody to reach.</summary>
public static class CoreData
{
    public const string APP_VERSION = GameVersion.Name;

    /// <summary>What the newest version of the game is compared with.</summary>
    public const int INT_APP_VERSION = GameVersion.Code;

    public const string PACKAGE_NAME = ProductId.Package;

    /// <summary>The version code of the package.</summary>
    public const int ANDR_INT_APP_VERSION = 15100;

    static readonly PerRun<string> buildNumber = new("");
    static readonly PerRun<ServerConfig?> basicServerConfig = new((ServerConfig?)null);
    static readonly PerRun<UserProfile?> basicUserProfile = new((UserProfile?)null);
    static readonly PerRun<TournamentsData?> basicTournaments = new((TournamentsData?)null);
    static readonly PerRun<NativeStoreData> basicNativeStore = new(() => new());

    /// <summary>Empty until the game's data were loaded.</summary>
    public static string BUILDSERVER_BUILD_NUMBER
    {
        get => buildNumber.Value;
        set => buildNumber.Value = value;
    }

    /// <summary>None until the game's data were loaded.</summary>
    public static ServerConfig? BasicServerConfig
    {
        get => basicServerConfig.Value;
        set => basicServerConfig.Value = value;
    }

    /// <summary>None until the game's data were loaded.</summary>
    public static UserProfile? BasicUserProfile
    {
        get => basicUserProfile.Value;
        set => basicUserProfile.Value = value;
    }

    /// <summary>None until the game's data were loaded.</summary>
    public static TournamentsData? BasicTournaments
    {
        get => basicTournaments.Value;
        set => basicTournaments.Value = value;
    }

    /// <summary>Empty until the game's data were loaded.</summary>
    public static NativeStoreData BasicNativeStore => basicNativeStore.Value;

    /// <summary>None until the player's progress was loaded.</summary>
    public static UserProgress? BasicUserProgress
    {
        get => (UserProgress?)IPlayer.Current;
        set => IPlayer.Current = value;
    }

    /// <summary>When the game was started for the first time; asking for the first time settles it.</summary>
    public static DateTime InstallData
    {
        get
        {
            if (long.TryParse(App.Preferences.GetText(PrefsPresets.InstallDataTime), out var ticks)) return new(ticks, DateTimeKind.Utc);
            App.Preferences.Set(PrefsPresets.InstallDataTime, App.Time.UtcNow.Ticks.ToString());
            return App.Time.UtcNow;
        }
    }
}
