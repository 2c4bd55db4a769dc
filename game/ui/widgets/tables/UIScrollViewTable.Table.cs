namespace Mewkin2;

public sealed partial class UIScrollViewTable
{
    /// <summary>Records whose cells are found by their kinds, which are flags.</summary>
    public sealed class Table<TEnum>(params string[] columnNames) where TEnum : struct, Enum
    {
        public sealed record Cell(TEnum Type, object? Value);

        public sealed class Record(params Cell[] cells)
        {
            /// <summary>The value of the first cell of this kind.</summary>
            /// <exception cref="InvalidCastException">It is not a T.</exception>
            public T? Get<T>(TEnum type) => Array.Find(cells, cell => cell.Type.HasFlag(type))?.Value is { } value ? (T)value : default;
        }

        readonly List<Record> recordList = [];

        public string[] ColumnNames { get; } = columnNames;
        public int RecordCount => recordList.Count;

        public void AddRecord(params IEnumerable<Record> records) => recordList.AddRange(records);

        public Record? GetRecord(int id) => recordList.ElementAtOrDefault(id);

        public T? GetValue<T>(int id, TEnum type) => GetRecord(id) is { } record ? record.Get<T>(type) : default;
    }
}
