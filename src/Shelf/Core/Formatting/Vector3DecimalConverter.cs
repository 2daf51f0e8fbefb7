using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

/// <summary>Writes vectors with three decimals; plain numbers stay as they are.</summary>
public sealed class Vector3DecimalConverter : JsonConverter
{
    public override bool CanConvert(Type objectType) =>
        objectType == typeof(Vector3) || objectType == typeof(float) || objectType == typeof(double);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        if (value is Vector3 vector)
            new JObject { ["x"] = Text(vector.X), ["y"] = Text(vector.Y), ["z"] = Text(vector.Z) }.WriteTo(writer);
        else writer.WriteValue(value);
    }

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var token = JToken.Load(reader);
        return token is JObject ? new Vector3((float)token["x"]!, (float)token["y"]!, (float)token["z"]!) : token.ToObject(objectType);
    }

    static string Text(float number) => number.ToString("0.000", CultureInfo.InvariantCulture);
}
