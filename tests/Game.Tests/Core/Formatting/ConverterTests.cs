using System.Numerics;
using Newtonsoft.Json;

namespace Dunetrekka.Game.Tests.Core;

public class ConverterTests
{
    sealed class Stop
    {
        [JsonConverter(typeof(Vector3DecimalConverter))]
        public Vector3 Place = new(1.23456f, -2, 0);

        [JsonConverter(typeof(Vector3DecimalConverter))]
        public float Time = 1.5f;

        [JsonConverter(typeof(StringToNullConverter))]
        public string Name = "";
    }

    [Fact]
    public void Vectors_are_written_with_three_decimals_and_empty_texts_as_null()
    {
        var json = JsonConvert.SerializeObject(new Stop());
        Assert.Equal("""{"Place":{"x":"1.235","y":"-2.000","z":"0.000"},"Time":1.5,"Name":null}""", json);
        var read = JsonConvert.DeserializeObject<Stop>(json)!;
        Assert.Equal((new Vector3(1.235f, -2, 0), 1.5f, ""), (read.Place, read.Time, read.Name));
    }
}
