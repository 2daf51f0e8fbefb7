using System.Text;

namespace Dunetrekka.Engine.Tests.Storage;

public class PreferencesTests
{
    [Fact]
    public void Values_outlive_the_run_as_they_were()
    {
        const string Text = "  { \"a\": 'é\u200b☂😀' }\r\n\t\\ ";
        using var run = new TestRun();
        App.Preferences.Set("text", Text);
        App.Preferences.Set("int", int.MinValue);
        App.Preferences.Set("float", 0.1f + 0.2f);
        App.Preferences.Set("gone", 1);
        App.Preferences.Delete("gone");
        App.Preferences.Save();

        var later = new Preferences(new(run.DataFolder));

        Assert.Equal(Text, later.GetText("text"));
        Assert.Equal(int.MinValue, later.GetInt("int"));
        Assert.Equal(0.1f + 0.2f, later.GetFloat("float"));
        Assert.False(later.Has("gone"));
        Assert.Equal(7, later.GetInt("text", 7));
    }

    [Theory]
    [InlineData("{ \"coins\": \"12")]
    [InlineData(null)]
    public void A_damaged_or_missing_file_is_replaced_by_its_copy(string? content)
    {
        using var run = new TestRun();
        App.Preferences.Set("coins", 7);
        App.Preferences.SaveWithCopy();
        App.Preferences.Set("coins", 8);
        App.Preferences.Save();
        if (content is null) App.Files.Delete("preferences.json");
        else App.Files.Write("preferences.json", content);

        var later = new Preferences(App.Files);
        Assert.Equal((7, PreferencesState.Restored), (later.GetInt("coins"), later.State));
        later.Save();
        later = new(App.Files);
        Assert.Equal((7, PreferencesState.Sound), (later.GetInt("coins"), later.State));
    }

    [Theory]
    [InlineData("utf-8")]
    [InlineData("utf-16")]
    public void The_mark_that_an_editor_puts_before_a_text_does_no_damage(string encoding)
    {
        using var run = new TestRun();
        File.WriteAllText(Path.Combine(run.DataFolder, "preferences.json"), "{ \"name\": \"Zoë\" }", Encoding.GetEncoding(encoding));
        Assert.Equal(("Zoë", PreferencesState.Sound), (App.Preferences.GetText("name"), App.Preferences.State));
    }

    [Theory]
    [InlineData("{ \"coins\": \"12")]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("\0\0\0\0")]
    public void A_damaged_file_is_kept_under_another_name_and_the_game_starts_with_defaults(string content)
    {
        using var run = new TestRun();
        App.Files.Write("preferences.json", content);
        Assert.Equal(3, App.Preferences.GetInt("coins", 3));
        App.Preferences.Set("coins", 5);
        App.Preferences.Save();

        Assert.Equal(PreferencesState.Lost, App.Preferences.State);
        Assert.Equal(content, App.Files.ReadText("preferences.json.damaged1"));
        Assert.Equal(5, new Preferences(new(run.DataFolder)).GetInt("coins"));
    }
}
