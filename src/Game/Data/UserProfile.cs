using R3;

namespace Dunetrekka.Game;

/// <summary>What belongs to the device rather than to the player: switches, language, downloads, the rover under construction.</summary>
public sealed class UserProfile
{
    public string DeviceID => App.Device.Id;

    public string UserId => DeviceID;

    public string SystemLanguage => Languages.OfDevice;

    /// <summary>The name of the player's language, such as "German"; that of the device until another one is chosen.</summary>
    public string UserLanguage
    {
        get => PrefLanguage == "" ? PrefLanguage = SystemLanguage : PrefLanguage;
        set
        {
            PrefLanguage = value;
            App.Preferences.Save();
        }
    }

    /// <summary>The language as it is stored: empty until it was first asked for.</summary>
    public string PrefLanguage
    {
        get => App.Preferences.GetText(PrefsPresets.PrefLanguage);
        set => App.Preferences.Set(PrefsPresets.PrefLanguage, value);
    }

    public bool IsEffectsMute
    {
        get => IsOn(PrefsPresets.IsEffectsMute);
        set => Switch(PrefsPresets.IsEffectsMute, value);
    }

    public bool IsMusicMute
    {
        get => IsOn(PrefsPresets.IsMusicMute);
        set => Switch(PrefsPresets.IsMusicMute, value);
    }

    public bool IsReplaysOn
    {
        get => IsOn(PrefsPresets.IsReplaysOn, fallback: 1);
        set => Switch(PrefsPresets.IsReplaysOn, value);
    }

    public bool IsVibrationActive
    {
        get => IsOn(PrefsPresets.IsVibrationActive);
        set => Switch(PrefsPresets.IsVibrationActive, value);
    }

    /// <summary>The version of the texts on the device.</summary>
    public string LocalizationHash
    {
        get => App.Preferences.GetText(PrefsPresets.LocalizationHash);
        set => App.Preferences.Set(PrefsPresets.LocalizationHash, value);
    }

    /// <summary>The version of the configuration on the device.</summary>
    public string GameConfigHash
    {
        get => App.Preferences.GetText(PrefsPresets.GameConfigHash);
        set => App.Preferences.Set(PrefsPresets.GameConfigHash, value);
    }

    /// <summary>The configuration as it was downloaded.</summary>
    public string GameConfigJSON
    {
        get => App.Preferences.GetText(PrefsPresets.GameConfigJson);
        set => App.Preferences.Set(PrefsPresets.GameConfigJson, value);
    }

    /// <summary>The rover that is being built; none until the first one is shown.</summary>
    public ReactiveProperty<List<RoverDataModelElement>?> RoverDataModel { get; } = new();

    static bool IsOn(string key, int fallback = 0) => App.Preferences.GetInt(key, fallback) == 1;

    static void Switch(string key, bool isOn)
    {
        App.Preferences.Set(key, isOn ? 1 : 0);
        App.Preferences.Save();
    }
}
