using System.Reflection;
using System.Reflection.Emit;
using System.Text;

namespace Vorneth.MessagePack;

/// <summary>
/// A record's definition made ready for use: its keys as bytes, its handlers in a row, and one generated method that
/// reaches every field, so that nothing is looked up by name or boxed while records are read and written.
/// </summary>
sealed class RecordShape
{
    public delegate ref byte FieldAccess(object record, int entry);

    public readonly ITypeHandler[] Handlers;
    public readonly FieldAccess Field;

    /// <summary>The keys as complete items, ready to be written.</summary>
    public readonly byte[][] PackedKeys;

    /// <summary>Roughly what a record takes in memory.</summary>
    public readonly int Size;

    readonly MapDefinition definition;
    readonly IMapNamingStrategy naming;
    readonly byte[]?[] keys;

    public RecordShape(MapDefinition definition, IMapNamingStrategy naming)
    {
        this.definition = definition;
        this.naming = naming;
        var names = definition.FieldInfos.Keys;
        Handlers = [.. names.Select(name => definition.FieldHandlers[name])];
        Field = GenerateAccess(definition);
        Size = 24 + 8 * Handlers.Length;
        PackedKeys = [.. names.Select(name => Pack(naming.OnPack(name, definition)))];
        keys = [.. names.Select(ReadableKey)];
    }

    static byte[] Pack(string key)
    {
        var writer = new FormatWriter();
        writer.Write(key);
        return writer.Written.ToArray();
    }

    /// <summary>A field whose key leads back to another name, or to none, is never found by its key.</summary>
    byte[]? ReadableKey(string name)
    {
        string key = naming.OnPack(name, definition);
        return naming.OnUnpack(key, definition) == name ? Encoding.UTF8.GetBytes(key) : null;
    }

    /// <summary>The entry that a key stands for, or -1. Keys mostly come in the order of the fields.</summary>
    public int Find(ReadOnlySpan<byte> key, int expected)
    {
        for (int i = 0, entry = expected; i < keys.Length; i++, entry++)
        {
            if (entry >= keys.Length)
                entry = 0;
            if (keys[entry] is byte[] known && key.SequenceEqual(known))
                return entry;
        }
        return definition.FieldInfos.IndexOf(NameOf(key));
    }

    public string NameOf(ReadOnlySpan<byte> key) => naming.OnUnpack(Encoding.UTF8.GetString(key), definition);

    public void Call(Type kind, object record)
    {
        if (definition.Callbacks.Count == 0 || !definition.Callbacks.TryGetValue(kind, out var methods))
            return;
        foreach (var method in methods)
            method.Invoke(record, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    static FieldAccess GenerateAccess(MapDefinition definition)
    {
        var type = definition.Type;
        var method = new DynamicMethod(
            $"{type.Name}.Field", typeof(byte).MakeByRefType(), [typeof(object), typeof(int)], type.Module, skipVisibility: true);
        var code = method.GetILGenerator();
        var labels = definition.FieldInfos.Select(_ => code.DefineLabel()).ToArray();
        code.Emit(OpCodes.Ldarg_1);
        code.Emit(OpCodes.Switch, labels);
        code.Emit(OpCodes.Ldnull);
        code.Emit(OpCodes.Throw);
        foreach (var (label, field) in labels.Zip(definition.FieldInfos.Values))
        {
            code.MarkLabel(label);
            code.Emit(OpCodes.Ldarg_0);
            if (type.IsValueType)
                code.Emit(OpCodes.Unbox, type);
            code.Emit(OpCodes.Ldflda, field);
            code.Emit(OpCodes.Ret);
        }
        return method.CreateDelegate<FieldAccess>();
    }
}
