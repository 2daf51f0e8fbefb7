using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>Amounts, with their icons as inline pictures, and time spans for labels.</summary>
public static class TextFormatter
{
    /// <summary>Names the icon for it.</summary>
    public const string AdsIcon = "ui_icon_ads";

    /// <summary>How the game writes numbers; "N0" sets them in groups, such as 1 234 567.</summary>
    public static readonly NumberFormatInfo Numbers = NumberFormatInfo.ReadOnly(new() { NumberGroupSeparator = " " });

    public static string FormatNumber(int number) => number.ToString("N0", Numbers);

    /// <summary>The two largest units of a time span; nothing when less than a second is left.</summary>
    public static string FormatDate(TimeSpan dateTime) =>
        dateTime.TotalSeconds < 1 ? "" : FormatUnits(dateTime, TextPresets.GetLocalization);

    /// <summary>The two largest units of a time span, down to 0 seconds.</summary>
    public static string FormatUnits(TimeSpan span, Func<InGameText, object[], string> localize) => span switch
    {
        { Days: > 0 } => localize(InGameText.FORMAT_DAYS, [span.Days, span.Hours]),
        { Hours: > 0 } => localize(InGameText.FORMAT_HOURS, [span.Hours, span.Minutes]),
        { Minutes: > 0 } => localize(InGameText.FORMAT_MINUTES, [span.Minutes, span.Seconds]),
        _ => localize(InGameText.FORMAT_SECONDS, [Math.Max(span.Seconds, 0)]),
    };

    /// <summary>A format whose {0} is the number and {1} the name of the icon. Without a colour the icon keeps its own.</summary>
    public static string GetFormatText(
        IconAlignPosition iconAlignPosition = IconAlignPosition.Left, int iconSizeInPercents = 100, Color iconColor = default)
    {
        if (iconColor == default) iconColor = Color.White;
        var alpha = (int)(Math.Clamp(iconColor.A, 0, 1) * 255 + 0.5f);
        var icon = Resize($"<sprite name=\"{{1}}\" color={iconColor.ToHex()}{alpha:X2}>", iconSizeInPercents);
        return iconAlignPosition == IconAlignPosition.Right ? "{0}" + icon : icon + "{0}";
    }

    public static string FormatCurrency(
        int money, CurrencyTypes currencyType, IconAlignPosition iconAlignPosition = IconAlignPosition.Left,
        int iconSizeInPercents = 100, Color iconColor = default, bool formatNumber = true)
    {
        var amount = Math.Abs(money);
        return Fill(GetFormatText(iconAlignPosition, iconSizeInPercents, iconColor),
            formatNumber ? FormatNumber(amount) : amount.ToString(), currencyType);
    }

    public static string FormatPartCards(
        int cards, RarityType rarityType, IconAlignPosition iconAlignPosition = IconAlignPosition.Left,
        int iconSizeInPercents = 100, Color iconColor = default) =>
        Fill(GetFormatText(iconAlignPosition, iconSizeInPercents, iconColor), cards.ToString(), rarityType);

    /// <summary>The text of a button that shows an ad.</summary>
    public static string FormatWatchAds() =>
        string.Format(GetFormatText(), " " + TextPresets.GetLocalization(InGameText.WATCH_ADS), AdsIcon);

    /// <summary>A currency's icon, without an amount.</summary>
    public static string FormatCurrencyType(CurrencyTypes currencyType, int iconSizeInPercents = 100) =>
        Resize($"<sprite={(int)currencyType}>", iconSizeInPercents);

    static string Fill(string format, string number, Enum icon) => string.Format(format, number, icon.ToString().ToLowerInvariant());

    static string Resize(string icon, int percents) => percents == 100 ? icon : $"<size={percents}%>{icon}</size>";
}

/// <summary>On which side of a number its icon stands.</summary>
public enum IconAlignPosition
{
    Left = 0,
    Right = 1,
}
