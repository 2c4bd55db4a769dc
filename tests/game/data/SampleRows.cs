namespace Game.Tests.Data;

/// <summary>Records in which every field holds something.</summary>
static class SampleRows
{
    public static object Filled(Type type) => Filled(type, 1, 2);

    /// <summary>An object whose fields are tables, each with so many rows.</summary>
    public static T Tables<T>(int rows) where T : new()
    {
        object tables = new T();
        foreach (var field in typeof(T).GetFields())
            field.SetValue(tables, Rows(field.FieldType.GetElementType()!, rows));
        return (T)tables;
    }

    static Array Rows(Type type, int count)
    {
        var rows = Array.CreateInstance(type, count);
        for (var i = 0; i < count; i++)
            rows.SetValue(Filled(type, i + 1, 2), i);
        return rows;
    }

    static object Filled(Type type, int number, int length)
    {
        if (type == typeof(string))
            return $"ねこじま {number}";
        if (type == typeof(bool))
            return true;
        if (type == typeof(DateTime))
            return DateTime.UnixEpoch.AddDays(number).ToLocalTime();
        if (type.IsArray)
            return Rows(type.GetElementType()!, length);
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return Filled(inner, number, length);
        if (type.IsValueType)
            return type.IsEnum ? Enum.ToObject(type, 1) : Convert.ChangeType(number, type);
        var record = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields().Where(field => !field.IsStatic))
            field.SetValue(record, Filled(field.FieldType, number, length));
        return record;
    }
}
