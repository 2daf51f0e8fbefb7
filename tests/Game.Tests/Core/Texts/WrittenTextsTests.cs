using System.Globalization;
using System.Text.RegularExpressions;
using Dunetrekka.Contract;
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace Dunetrekka.Game.Tests.Core;

public partial class WrittenTextsTests
{
    static readonly string content = Path.Combine(AppContext.BaseDirectory, "content");

    static readonly Dictionary<string, Dictionary<string, string>> languages =
        JObject.Parse(LocalizationBundle.Compose(Path.Combine(content, "texts"))).ToObject<Dictionary<string, Dictionary<string, string>>>()!;

    static readonly Dictionary<string, string> texts = languages[Languages.English];

    /// <summary>How many values the game fills into a text; none where its key isn't named.</summary>
    static readonly Dictionary<string, int> values = new()
    {
        ["progress_format"] = 2, ["mileage_format"] = 1, ["record_mileage_format"] = 1, ["exp_format"] = 1,
        ["format_days"] = 2, ["format_hours"] = 2, ["format_minutes"] = 2, ["format_seconds"] = 1,
        ["current_level"] = 1, ["current_level_short"] = 1, ["need_cards_for_upgrade"] = 1, ["next_level_inc_part_count"] = 1,
        ["part_open_planet"] = 1, ["extra_property_level_requirement"] = 1, ["multiplier_per_level"] = 2,
        ["multiplier_header_part_terra_engine_basic"] = 1,
        ["mission_n"] = 1, ["cargo_damage_n"] = 1, ["not_enough_stars"] = 1, ["need_stars_and_unlock_in_progress"] = 1,
        ["ladder_season_ended"] = 1, ["ladder_place_number"] = 1, ["reward_your_currency"] = 1, ["extra_gold"] = 1,
        ["buy_item_proposal"] = 1, ["buy_item_n"] = 1, ["not_enough_money_x_go_to_shop"] = 1, ["storechest_max"] = 1,
        ["not_enough_crystals"] = 1, ["buy_goods"] = 1, ["get_goods"] = 1,
        ["agenda_details_completemission"] = 1, ["agenda_details_fullhealth"] = 1, ["agenda_details_timemission"] = 2,
        ["agenda_details_testdrive"] = 1, ["agenda_locked"] = 1,
    };

    /// <summary>What the code asks for, whatever the catalogues contain.</summary>
    static readonly string[] neededKeys =
    [
        .. Enum.GetNames<InGameText>().Select(name => name.ToLowerInvariant()),
        .. Keys<RaceEndReason>("raceendreason_{0}"),
        .. Keys<FailCause>("failcause_{0}").Except(["failcause_unknown"]),
        .. Keys<ServiceText>("servicetext_{0}"),
        .. Enumerable.Range(1, SupportScreen.Questions).SelectMany(number => new[] { $"faq_question_{number}", $"faq_answer_{number}" }),
        .. Keys<RarityType>("raritytype_{0}"),
        .. Keys<Difficulty>("{0}"),
        .. Keys<CurrencyTypes>("{0}", "bubble_currency_{0}"),
        .. Keys<RoverPartProperties>("roverpartproperties_{0}", "description_{0}")
            .Except(["roverpartproperties_amount", "description_amount", "roverpartproperties_toolbarcomponent"]),
        .. Keys<TaskTypes>("agenda_name_{0}", "agenda_details_{0}", RaceAgendaView.KEY, RaceAgendaView.KEY_FAILED),
    ];

    [Fact]
    public void No_text_is_missing_and_none_is_left_over()
    {
        Assert.Empty(neededKeys.Except(texts.Keys));
        Assert.DoesNotContain(texts.Values, string.IsNullOrWhiteSpace);
        Assert.DoesNotContain(texts.Keys.Except(neededKeys), key => !OpenKey.IsMatch(key));
        Assert.Empty(values.Keys.Except(texts.Keys));
    }

    public static TheoryData<string> Translations => [.. languages.Keys.Except([Languages.English])];

    [Theory, MemberData(nameof(Translations))]
    public void A_language_is_offered_and_has_the_keys_values_and_tags_of_English(string language)
    {
        using var run = new TestRun();
        var translated = languages[language];

        Assert.Contains(language, Languages.Offered);
        Assert.Empty(texts.Keys.Except(translated.Keys));
        Assert.Empty(translated.Keys.Except(texts.Keys));
        Assert.DoesNotContain(translated.Values, string.IsNullOrWhiteSpace);
        Assert.All(texts, text => Assert.Equal(Marks(text.Value), Marks(translated[text.Key])));

        static IEnumerable<string> Marks(string text) => ValueOrTag.Matches(text).Select(mark => mark.Value).Order();
    }

    [Fact]
    public void Every_tip_is_written()
    {
        using var run = new TestRun();
        TextPresets.ApplyLocalization(null, AssetBundlesUtils.GetAsset(BundleType.Localization, "English")!);
        var tips = Enum.GetValues<RaceEndReason>().Select(TipsFor).ToArray();

        Assert.Equal([10, 4, 3, 4, 4, 2, 9, 9], tips.Select(ofReason => ofReason.Count));
        Assert.All(tips.SelectMany(ofReason => ofReason), tip => Assert.DoesNotContain("-#", tip));

        // There is no cargo in an endless race.
        GameModeManager.Instance.SetUserActivityState(UserActivityGameState.Farming);
        Assert.Empty(TipsFor(RaceEndReason.PilotGaveUp).Intersect(TipsFor(RaceEndReason.MissingCargoOrPackage)));
    }

    [Fact]
    public void Texts_show_exactly_the_values_that_the_game_fills_in() => Assert.All(texts, text =>
    {
        var given = Enumerable.Range(0, values.GetValueOrDefault(text.Key)).Select(number => $"<{number}>").ToArray();
        var shown = string.Format(CultureInfo.InvariantCulture, text.Value, given);
        Assert.All(given, value => Assert.Contains(value, shown));
    });

    [Theory]
    [InlineData("OpenSans_Condensed-Bold.ttf")]
    [InlineData("OpenSans_Condensed-ExtraBoldItalic.ttf")]
    public void Our_fonts_have_every_letter(string file)
    {
        using var font = SKTypeface.FromFile(Path.Combine(content, "fonts", file)).ToFont();
        var letters = languages.Values.SelectMany(language => language.Values).SelectMany(text => text.EnumerateRunes()).Distinct();
        Assert.DoesNotContain(letters, letter => !font.ContainsGlyph(letter.Value));
    }

    static HashSet<string> TipsFor(RaceEndReason reason) => [.. Enumerable.Range(0, 200).Select(_ => TextPresets.GetRandomTip(reason))];

    static IEnumerable<string> Keys<T>(params string[] formats) where T : struct, Enum =>
        formats.SelectMany(format => Enum.GetNames<T>().Select(name => string.Format(format, name.ToLowerInvariant())));

    [GeneratedRegex("{[^{}]*}|<[^<>]*>|[{}<>]")]
    private static partial Regex ValueOrTag { get; }

    /// <summary>Keys of tips, and those made of a catalogue record's id.</summary>
    [GeneratedRegex("""
        ^( (mission_complete|pilot_down|fuel_empty|missing_cargo)_tip_\d+
        | (part|location|mission|part_pack)_(name|short_descr|long_descr)_\w+
        | (extra_header|extra_description)_part_name_part_\w+
        | multiplier_header_part_\w+ | description_[a-z]+_part_\w+ | purchase_short_descr_\w+ | storechestrarity_\w+
        | (hint|crystals_pack|coins_pack|keycards_pack|prem_starroad|part_pack|weekly_offer)_\w+ | [a-z]+_(helm|chest|pants) )$
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex OpenKey { get; }
}
