using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

/// <summary>Reads counts by name; a count that is null is 0.</summary>
sealed class NullDictionaryConverter : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => typeof(IDictionary<string, int>).IsAssignableFrom(objectType);

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        JToken.Load(reader) is JObject counts
            ? counts.Properties().ToDictionary(count => count.Name, count => count.Value.Value<int?>() ?? 0)
            : new Dictionary<string, int>();

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotImplementedException();
}
