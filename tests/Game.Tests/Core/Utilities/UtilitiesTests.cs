using System.Numerics;

namespace Dunetrekka.Game.Tests.Core;

public class UtilitiesTests
{
    static int C(int a, int b) => unchecked(a * 33 ^ b);

    [Fact]
    public void Hash_codes_are_combined_as_a_tree()
    {
        Assert.Equal(35, HashcodeUtils.CombineHashCodes(1, 2));
        Assert.Equal(-33, HashcodeUtils.CombineHashCodes(-1, 0));
        var four = C(C(1, 2), C(3, 4));
        Assert.Equal(C(C(1, 2), 3), HashcodeUtils.CombineHashCodes(1, 2, 3));
        Assert.Equal(C(four, 5), HashcodeUtils.CombineHashCodes(1, 2, 3, 4, 5));
        Assert.Equal(C(four, C(C(5, 6), 7)), HashcodeUtils.CombineHashCodes(1, 2, 3, 4, 5, 6, 7));
        Assert.Equal(C(four, C(C(5, 6), C(7, 8))), HashcodeUtils.CombineHashCodes(1, 2, 3, 4, 5, 6, 7, 8));
    }

    [Fact]
    public void Tables_are_equal_when_they_hold_the_same_pairs()
    {
        var table = new Dictionary<string, int> { ["coins"] = 1, ["stars"] = 2 };
        Assert.True(table.DictionaryEqual(new Dictionary<string, int> { ["stars"] = 2, ["coins"] = 1 }));
        Assert.False(table.DictionaryEqual(new Dictionary<string, int> { ["stars"] = 2, ["coins"] = 3 }));
        Assert.False(table.DictionaryEqual(new Dictionary<string, int> { ["stars"] = 2, ["bells"] = 1 }));
        Assert.False(table.DictionaryEqual(null));
    }

    [Fact]
    public void A_damaged_flag_is_replaced_by_its_fallback()
    {
        using var run = new TestRun();
        Assert.False(PlayerPrefsHelper.GetPlayerPrefs<bool>("flag"));
        PlayerPrefsHelper.SetPlayerPrefs("flag", true);
        Assert.True(PlayerPrefsHelper.GetPlayerPrefs<bool>("flag"));

        App.Preferences.Set("flag", "perhaps");
        Assert.False(PlayerPrefsHelper.GetPlayerPrefs("flag", false));
        Assert.EndsWith("caused error. Reseting to default value = False", Assert.Single(run.TakeErrors()));
        Assert.Equal("false", App.Preferences.GetText("flag"));
    }

    [Fact]
    public void A_noise_map_reaches_from_0_to_1_and_follows_its_seed()
    {
        using var run = new TestRun();
        float[] Map(int seed) => [.. PerlinNoiseGenerator.GenerateNoiseMap(20, 30, 7, 3, 0.5f, 2, Vector2.Zero, seed).Cast<float>()];
        Assert.Equal((0, 1), (Map(5).Min(), Map(5).Max()));
        Assert.Equal(Map(5), Map(5));
        Assert.NotEqual(Map(0), Map(0));
    }

    [Fact]
    public void Tweens_overlap_the_end_of_a_sequence_and_can_be_cut_short()
    {
        using var run = new TestRun();
        var ended = 0;
        Tween Second() => Tween.Value(0f, 1, 1, _ => { });
        var sequence = new Sequence().ShiftAppend(Second(), 2).ShiftAppend(Second(), 2).ShiftAppend(Second(), 4);
        sequence.OnComplete(() => ended++);
        Assert.Equal(2.25, sequence.Duration, 0.001);

        sequence.PlayAndWait(out var interrupt);
        run.Host.Step();
        Assert.True(interrupt());
        Assert.False(interrupt());

        var next = Second().OnComplete(() => ended++);
        RoverTweenExtensions.KillAndNull(ref next, isComplete: true);
        Assert.Null(next);
        Assert.Equal(2, ended);
    }
}
