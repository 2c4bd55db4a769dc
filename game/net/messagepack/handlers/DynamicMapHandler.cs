/*
 * Reads and writes classes and structs field by field, through a RecordShape that supplies the
 * field handlers, packed keys and references to fields. Read creates the record and fills it in
 * the order of the input, and Write goes through the fields in the order of the shape. Both run
 * the record's serialization callbacks around that work.
 */
namespace Vorneth.MessagePack;

/// <summary>Records travel as maps from the names of their fields to their values.</summary>
sealed class DynamicMapHandler<T>(SerializationContext context) : TypeHandler<T>
{
    /// <summary>
    /// Building the shape waits for first use, so a record that contains its own type doesn't need
    /// its handler while that is still being constructed. The naming strategy, however, is taken at
    /// construction.
    /// </summary>
    readonly Lazy<RecordShape> shape = MakeShape(context);

    static Lazy<RecordShape> MakeShape(SerializationContext context)
    {
        var definition = context.TypeHandlers.GetLazyMapDefinition(typeof(T));
        var naming = context.MapOptions.NamingStrategy;
        return new(() => new RecordShape(definition.Value, naming));
    }

    public override T? Read(Format format, FormatReader reader)
    {
        if (format.IsMapFamily)
            return (T)Fill(reader.ReadMapLength(format), reader);
        if (format.IsNil)
            return default;
        // With the option on, an empty array stands for a record without entries. It yields a new
        // instance, on which no callbacks are run.
        if (!format.IsEmptyArray || !context.MapOptions.AllowEmptyArrayOnUnpack)
            throw new FormatException(this, format, reader);
        reader.Enter(shape.Value.Size);
        reader.Leave();
        return (T)New();
    }

    /// <summary>
    /// The parameterless constructor may be private, but a class must have one or this throws.
    /// </summary>
    static object New() => Activator.CreateInstance(typeof(T), nonPublic: true)!;

    object Fill(int count, FormatReader reader)
    {
        var shape = this.shape.Value;
        reader.Enter(shape.Size);
        // Held as an object so that a struct stays in one box, where callbacks and field
        // references change the same copy.
        object record = New();
        shape.Call(typeof(OnDeserializingAttribute), record);
        int expected = 0;
        for (; count > 0; count--)
        {
            var key = reader.ReadTextBytes(reader.ReadFormat(), this);
            // The hint is the entry after the last one found, which is the right one when the
            // input keeps the order of the shape.
            int entry = shape.Find(key, expected);
            if (entry >= 0)
            {
                shape.Handlers[entry].ReadField(ref shape.Field(record, entry), reader);
                expected = entry + 1;
            }
            else if (context.MapOptions.IgnoreUnknownFieldOnUnpack)
                reader.Skip();
            else
                throw new MissingFieldException($"{shape.NameOf(key)} does not exist for type: {typeof(T).FullName}");
        }
        shape.Call(typeof(OnDeserializedAttribute), record);
        reader.Leave();
        return record;
    }

    public override void Write(T? value, FormatWriter writer)
    {
        if (value is not object record)
        {
            writer.WriteNil();
            return;
        }
        writer.Enter();
        var shape = this.shape.Value;
        shape.Call(typeof(OnSerializingAttribute), record);
        bool ignoreNull = context.MapOptions.IgnoreNullOnPack;
        int count = 0;
        // The header needs the count before any field is written, hence two passes with the same
        // test. With 5 fields of which 2 are left out, it announces 3. The callback runs earlier
        // because it may change fields.
        for (int i = 0; i < shape.Handlers.Length; i++)
        {
            if (!ignoreNull || !shape.Handlers[i].IsFieldNull(ref shape.Field(record, i)))
                count++;
        }
        writer.WriteMapHeader(count);
        for (int i = 0; i < shape.Handlers.Length; i++)
        {
            ref byte field = ref shape.Field(record, i);
            if (ignoreNull && shape.Handlers[i].IsFieldNull(ref field))
                continue;
            writer.WriteRaw(shape.PackedKeys[i]);
            shape.Handlers[i].WriteField(ref field, writer);
        }
        shape.Call(typeof(OnSerializedAttribute), record);
        writer.Leave();
    }
}
