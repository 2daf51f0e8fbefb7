namespace Dunetrekka.Game.Tests.Core;

public class TextPresetsTests
{
    const string English = """{ "yes": "Yes", "no": "No", "format_hours": "{0} h {1} min", "raceendreason_finish": "Done" }""";
    const string German = """{ "yes": "Ja", "no": "", "format_hours": null }""";

    [Theory]
    [InlineData("YES", "Ja")]
    [InlineData("no", "No")]
    [InlineData("format_hours", "{0} h {1} min")]
    [InlineData("cancel", "-#cancel#-")]
    [InlineData("", "-#empty_localization_string#-")]
    [InlineData(null, "-#empty_localization_string#-")]
    public void What_a_language_lacks_is_said_in_English_and_what_English_lacks_can_be_seen(string? tag, string expected)
    {
        using var run = new TestRun();
        TextPresets.ApplyLocalization(German, English);
        Assert.Equal(expected, TextPresets.GetLocalization(tag));
    }

    [Fact]
    public void English_alone_serves_for_both_and_replaces_the_language_before()
    {
        using var run = new TestRun();
        Assert.Equal("Wheels", TextPresets.GetLocalization(InGameText.UI_WHEELS));
        TextPresets.ApplyLocalization(German, English);
        Assert.Equal("Yes", TextPresets.GetDefaultLocalization(InGameText.YES));
        TextPresets.ApplyLocalization(null, English);

        Assert.Equal("Yes", TextPresets.GetLocalization(InGameText.YES));
        Assert.Equal("Done", TextPresets.GetEnumValueLocalization(RaceEndReason.Finish));
        Assert.Equal("3 h 15 min", TextPresets.GetLocalization(InGameText.FORMAT_HOURS, 3, 15));
        Assert.Equal("-#EMPTY_LOCALIZATION_STRING#-", TextPresets.GetDefaultLocalization(""));
    }

    [Fact]
    public void A_broken_document_leaves_the_texts_as_they_were()
    {
        using var run = new TestRun();
        TextPresets.ApplyLocalization(null, English);
        Assert.ThrowsAny<Exception>(() => TextPresets.ApplyLocalization(null, """["yes"]"""));
        Assert.Equal("Yes", TextPresets.GetLocalization(InGameText.YES));
    }
}
