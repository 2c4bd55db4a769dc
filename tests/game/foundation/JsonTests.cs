using System.Text;
using System.Text.Json;
using Vorneth;

namespace Game.Tests.Foundation;

public class JsonTests
{
    [Serializable]
    class Trip
    {
        public string Name = "新しい旅";
        public DateTime ReturnsAt;
        public int[][] Loads = [];
        public Stop[] Stops = [];
        public int Days = 3;
        public SceneObject? Marker;
        [Saved] int secret = 1;

        public int Secret { get => secret; set => secret = value; }
    }

    [Serializable]
    struct Stop
    {
        public string Port;
        public float Distance;
    }

    [Fact]
    public void A_records_fields_come_back_with_its_nested_arrays_and_dates()
    {
        var trip = new Trip
        {
            ReturnsAt = new DateTime(2026, 12, 24, 18, 30, 0, DateTimeKind.Local).AddTicks(1),
            Loads = [[1, 2], []],
            Stops = [new Stop { Port = "北港", Distance = float.PositiveInfinity }],
            Marker = new SceneObject(),
            Secret = 42,
        };
        var text = Json.Write(trip);
        var read = Json.Read<Trip>(text)!;

        Assert.Contains("新しい旅", text);
        Assert.Equal((trip.ReturnsAt, trip.ReturnsAt.Kind, 42), (read.ReturnsAt, read.ReturnsAt.Kind, read.Secret));
        Assert.Equal(trip.Loads, read.Loads);
        Assert.Equal(trip.Stops, read.Stops);
        Assert.Null(read.Marker);
        Assert.Equal(3, Json.Read<Trip>("{\"Name\":\"x\"}")!.Days);
    }

    [Theory]
    [InlineData("{\"Days\":\"three\"}")]
    [InlineData("{\"Days\":null}")]
    [InlineData("{\"Days\":1.5}")]
    [InlineData("{\"Stops\":{}}")]
    [InlineData("{\"Stops\":[7]}")]
    [InlineData("{\"Loads\":[[1,2")]
    [InlineData("{} {}")]
    [InlineData("[]")]
    public void A_text_that_is_no_such_record_is_refused(string text) => Assert.ThrowsAny<JsonException>(() => Json.Read<Trip>(text));

    [Fact]
    public void A_name_that_no_field_has_is_a_fault_only_in_what_was_written_by_hand()
    {
        var text = "{\"Dais\":{\"Days\":[1]},\"Days\":5}";
        Assert.Equal(5, Json.Read<Trip>(text)!.Days);
        Assert.Throws<JsonException>(() => Json.Read(Encoding.UTF8.GetBytes(text), typeof(Trip), isStrict: true));
    }
}
