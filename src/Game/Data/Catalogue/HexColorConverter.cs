using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>Colours are written as "#RRGGBB".</summary>
sealed class HexColorConverter : JsonConverter<Color>
{
    public override Color ReadJson(JsonReader reader, Type objectType, Color existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        Color.TryHex(reader.Value as string, out var color) ? color : throw new JsonSerializationException($"{reader.Value} is no colour.");

    public override void WriteJson(JsonWriter writer, Color value, JsonSerializer serializer) => writer.WriteValue(value.ToHex());
}
