using static Dunetrekka.Game.Backend;

namespace Dunetrekka.Game.Tests.Backend;

public class ArgumentTests
{
    static readonly SubclassRoverModelElement wheel = new() { ID = "a", name = "b", position = new() { x = 10, y = -20 }, rotation = 90 };
    static readonly SubclassRoverModelElement joker = new() { ID = "\"\\", name = "`  ", position = new() };

    public static TheoryData<string, string> Texts => new()
    {
        { GetSubclassPositionJSON(new() { x = 350, y = -125 }), "{ x:350, y:-125 }" },
        {
            GetCurrenciesJSON([new(25, CurrencyTypes.COINS), new(-3, CurrencyTypes.XMAS_BELL)]),
            """[{ID:"coins", count:25},{ID:"xmas_bell", count:-3}]"""
        },
        { GetCurrenciesJSON([]), "[]" },
        { GetGarageJSON([]), "[  ]" },
        {
            GetGarageJSON([wheel, joker]),
            """[ { ID: "a", name: "b", position: { x: 10, y: -20 }, rotation: 90 },"""
            + """{ ID: "\"\\", name: "\u0060 \u0020", position: { x: 0, y: 0 }, rotation: 0 } ]"""
        },
        { GetStringArrayJSON(["Ab", "c"]), """["ab","c"]""" },
        { GetPartPackageJSON(["Ab", "part_package_2", "Part_Package_1"]), """["ab","part_package_1"]""" },
    };

    [Theory]
    [MemberData(nameof(Texts))]
    public void Arguments_have_a_form_of_their_own(string written, string expected) => Assert.Equal(expected, written);
}
