using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

/// <summary>Reads points, sizes and limits written as [1, 2], and curves as [[0, 100], [25, 80]], level at each key.</summary>
sealed class ShortFormConverter : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type type) =>
        (Nullable.GetUnderlyingType(type) ?? type) is var plain
        && (plain == typeof(Vector2) || plain == typeof((float, float)) || plain == typeof((int, int)) || plain == typeof(Curve));

    public override object ReadJson(JsonReader reader, Type type, object? existingValue, JsonSerializer serializer)
    {
        var path = reader.Path;
        try
        {
            var token = JToken.Load(reader);
            if (type == typeof(Curve)) return new Curve([.. token.Select(key => Pair(key, (time, value) => new CurveKey(time, value)))]);
            if (type == typeof((int, int))) return Pair(token, (a, b) => ((int)a, (int)b));
            return (Nullable.GetUnderlyingType(type) ?? type) == typeof(Vector2)
                ? Pair(token, (x, y) => new Vector2(x, y))
                : Pair(token, (lower, upper) => (lower, upper));
        }
        catch (Exception error) when (error is FormatException or InvalidCastException)
        {
            throw new JsonSerializationException($"{error.Message} Path '{path}'.", error);
        }
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();

    static T Pair<T>(JToken token, Func<float, float, T> make) => token is JArray { Count: 2 } pair
        ? make((float)pair[0], (float)pair[1])
        : throw new FormatException("There should be two numbers in brackets.");
}
