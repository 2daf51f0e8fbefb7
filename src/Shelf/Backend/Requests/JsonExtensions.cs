using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

public static class JsonExtensions
{
    /// <summary>Fills an object from what was parsed before; what that doesn't mention stays as it is.</summary>
    public static void Populate<T>(this JToken value, T target, JsonSerializerSettings? settings = null) where T : class
    {
        using var reader = value.CreateReader();
        JsonSerializer.CreateDefault(settings).Populate(reader, target);
    }
}
