using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>Writes an empty text as null and reads it back as an empty text.</summary>
public sealed class StringToNullConverter : JsonConverter<string>
{
    public override void WriteJson(JsonWriter writer, string? value, JsonSerializer serializer) =>
        writer.WriteValue(string.IsNullOrEmpty(value) ? null : value);

    public override string ReadJson(JsonReader reader, Type objectType, string? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        reader.Value?.ToString() ?? "";
}
