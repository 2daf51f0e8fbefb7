using System.Globalization;
using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Positions and times as whole hundredths, the way they go to the server and into replays.</summary>
public static class FloatRounding
{
    public const int FLOAT_ACCURACY = 100;

    /// <summary>The nearest hundredth, and of two equally near ones the even.</summary>
    public static int ToIntFromFloat(float input) => (int)Math.Round((double)(FLOAT_ACCURACY * input));

    public static float ToFloatFromInt(int input) => (float)input / FLOAT_ACCURACY;

    /// <summary>Zero, and an error in the log, when the text is no number.</summary>
    public static float ToFloatFromIntStr(string input)
    {
        if (float.TryParse(input, CultureInfo.InvariantCulture, out var number)) return number / FLOAT_ACCURACY;
        App.Log.Error($"FloatRounding not converted: {input}");
        return 0;
    }

    public static SubclassPosition ToSubclassPositionFromV3(Vector2 position) =>
        new() { x = ToIntFromFloat(position.X), y = ToIntFromFloat(position.Y) };

    public static Vector2 ToV3FromSubPosition(SubclassPosition position) => new(ToFloatFromInt(position.x), ToFloatFromInt(position.y));

    public static List<Vector2> ToV3ListFromSubPosition(IEnumerable<SubclassPosition>? positions) =>
        positions?.Select(ToV3FromSubPosition).ToList() ?? [];
}
