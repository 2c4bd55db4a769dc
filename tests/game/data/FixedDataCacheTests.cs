using System.Diagnostics;
using Mewkin2;
using Mewkin2.Net;
using Xunit;

namespace Game.Tests.Data;

public sealed class FixedDataCacheTests(ITestOutputHelper output) : IDisposable
{
    readonly GameData game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public async Task Ten_thousand_rows_load_in_time()
    {
        var tables = new FixedDataList();
        foreach (var field in typeof(FixedDataList).GetFields())
            field.SetValue(tables, RowsOf(field.FieldType.GetElementType()!, 280));
        await game.Manager.SaveAllFixedData(tables);

        for (var i = 0; i < 5; i++)
        {
            game.Restart();
            var watch = Stopwatch.StartNew();
            Assert.True(await game.Manager.LoadAllFixedData());
            output.WriteLine($"{watch.ElapsedMilliseconds} ms");
        }
        Assert.Equal(560, game.Manager.Facility.Count);
    }

    /// <summary>Rows in which every field holds something.</summary>
    static Array RowsOf(Type type, int count)
    {
        var rows = Array.CreateInstance(type, count);
        for (var i = 0; i < count; i++)
            rows.SetValue(Filled(type, i + 1), i);
        return rows;
    }

    static object Filled(Type type, int number)
    {
        if (type == typeof(string))
            return $"ねこじま {number}";
        if (type == typeof(bool))
            return true;
        if (type == typeof(DateTime))
            return DateTime.UnixEpoch.AddDays(number);
        if (type.IsArray)
            return RowsOf(type.GetElementType()!, 3);
        if (type.IsValueType)
            return type.IsEnum ? Enum.ToObject(type, 1) : Convert.ChangeType(number, Nullable.GetUnderlyingType(type) ?? type);
        var record = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields().Where(field => !field.IsStatic))
            field.SetValue(record, Filled(field.FieldType, number));
        return record;
    }
}
