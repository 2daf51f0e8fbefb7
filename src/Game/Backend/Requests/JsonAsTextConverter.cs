using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

/// <summary>Reads any value as a text; a record or a list becomes its JSON.</summary>
sealed class JsonAsTextConverter : JsonConverter<string>
{
    public override string? ReadJson(JsonReader reader, Type objectType, string? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        var value = JToken.Load(reader);
        return value is JContainer ? value.ToString(Formatting.None) : (string?)value;
    }

    public override void WriteJson(JsonWriter writer, string? value, JsonSerializer serializer) => writer.WriteValue(value);
}
