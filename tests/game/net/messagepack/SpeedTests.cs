namespace Game.Tests.Net;

public class SpeedTests(ITestOutputHelper output)
{
#if DEBUG
    // Code for debuggers is slower; players never run it.
    const int Limit = 300;
#else
    const int Limit = 100;
#endif

    [Fact]
    public void Five_megabytes_of_records_are_read_in_a_tenth_of_a_second()
    {
        byte[] body = Formatters.Api.Serialize(Enumerable.Range(0, 26000).Select(MakePet).ToList());
        Assert.InRange(body.Length, 5_000_000, 6_000_000);

        // The work counts, not the wait for a processor. Others who keep the machine busy make it
        // slower still, but never faster: three good runs are no luck.
        const int good = 3;
        var times = new List<double>();
        double best() => times.Count < good ? double.MaxValue : times.Order().ElementAt(good - 1);
        while (times.Count < 60 && best() > Limit)
        {
            var before = Environment.CpuUsage.TotalTime;
            Formatters.Api.Deserialize<List<Pet>>(body);
            times.Add((Environment.CpuUsage.TotalTime - before).TotalMilliseconds);
        }
        output.WriteLine($"{best():0.0} ms after {times.Count} runs");
        Assert.InRange(best(), 0, Limit);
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
