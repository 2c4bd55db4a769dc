using Vorneth;

namespace Game.Tests.Foundation;

public class ContainerTests
{
    enum Small : byte { Top = 200 }
    enum Signed : sbyte { Below = -1 }
    enum Wide : long { Huge = 4294967297 }

    [Theory]
    [InlineData(3)]
    [InlineData(16)]
    [InlineData(17)]
    [InlineData(100)]
    public void Sorting_keeps_the_order_of_equals(int count)
    {
        var random = new Random(count);
        var list = Enumerable.Range(0, count).Select(i => (Key: random.Next(5), Index: i)).ToList();
        var expected = list.OrderBy(item => item.Key).ToList();
        list.SafeSort(Comparer<(int Key, int)>.Create((a, b) => a.Key.CompareTo(b.Key)));
        Assert.Equal(expected, list);
    }

    [Fact]
    public void Sorting_a_range_leaves_the_rest_alone()
    {
        int[] numbers = [9, 5, 4, 3, 2, 1, 0];
        numbers.MergeSort(1, 5, null, 2);
        Assert.Equal([9, 1, 2, 3, 4, 5, 0], numbers);
    }

    [Fact]
    public void Reading_out_of_range_or_nothing_gives_no_value()
    {
        string?[] names = ["Mike", null];
        Assert.True(names.TryGetValue(0, out var name) && name == "Mike");
        Assert.False(names.TryGetValue(1, out _) || names.TryGetValue(-1, out _) || names.TryGetValue(2, out _));
        Assert.False(((List<int>?)null).TryGetValue(0, out _));
    }

    [Fact]
    public void Enumerations_read_as_integers_of_their_own_width()
    {
        Assert.Equal(
            (200, -1, 1),
            (EnumConverter.Convert(Small.Top), EnumConverter.Convert(Signed.Below), EnumConverter.Convert(Wide.Huge)));
        Assert.Contains("is not Enum", Assert.Throws<AggregateException>(() => EnumConverter.Convert(5)).Message);
    }
}
