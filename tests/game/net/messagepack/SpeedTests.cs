using System.Diagnostics;
using Xunit;

namespace Game.Tests.Net;

public class SpeedTests(ITestOutputHelper output)
{
    [Fact]
    public void Five_megabytes_of_records_are_read_in_a_tenth_of_a_second()
    {
        byte[] body = Formatters.Api.Serialize(Enumerable.Range(0, 26000).Select(MakePet).ToList());
        Assert.InRange(body.Length, 5_000_000, 6_000_000);

        double best = double.MaxValue;
        for (int i = 0; i < 20 && best > 100; i++)
        {
            var watch = Stopwatch.StartNew();
            Formatters.Api.Deserialize<List<Pet>>(body);
            output.WriteLine($"{watch.Elapsed.TotalMilliseconds:0.0} ms");
            best = Math.Min(best, watch.Elapsed.TotalMilliseconds);
        }
        Assert.InRange(best, 0, 100);
    }

    static Pet MakePet(int id) => new()
    {
        PetId = id,
        Name = $"まるねこ {id}",
        Weight = id / 7f,
        BornAt = DateTime.UnixEpoch.AddDays(id),
        Weather = Weather.Rainy,
        ItemIds = [id, id + 1, id + 2],
        Collar = new Collar { BellId = id },
        Kittens = [new Pet { PetId = -id, Name = "small one" }],
    };
}
