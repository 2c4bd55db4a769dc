namespace Game.Tests.Foundation;

[Serializable]
public sealed class Price : SerializableGenericDictionayEntry<string, int>;

public sealed class PriceList : DataAsset
{
    public SerializableDictionay<string, int, Price> Prices = new(StringComparer.OrdinalIgnoreCase);
}

public sealed class SerializableDictionaryTests
{
    [Fact]
    public void Pairs_survive_a_package()
    {
        var list = new PriceList { Prices = { ["bread"] = 3, ["fish"] = 5 } };
        var builder = new PackageBuilder("prices");
        builder.Add("prices", list);
        var stream = new MemoryStream();
        builder.Save(stream);
        using var package = Package.Open(stream.ToArray(), "prices");
        var read = package.Load<PriceList>("prices")!.Prices;
        Assert.Equal(list.Prices, read);
        Assert.False(read.ContainsKey("BREAD"));
    }

    [Fact]
    public void Pairs_to_begin_with_stay_as_they_were()
    {
        var usual = new Dictionary<string, int> { ["bread"] = 3 };
        var prices = new SerializableDictionay<string, int, Price>(usual, StringComparer.OrdinalIgnoreCase) { ["BREAD"] = 4 };
        Assert.Equal((3, 4), (usual["bread"], prices["bread"]));
    }
}
