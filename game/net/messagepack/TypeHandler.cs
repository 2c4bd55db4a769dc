/*
 * Bridges typed handlers to callers that hold just an object or a reference to a field: the
 * interface methods convert to T and pass on to the subclass's Read and Write.
 */
using System.Runtime.CompilerServices;

namespace Vorneth.MessagePack;

public abstract class TypeHandler<T> : ITypeHandler
{
    public abstract T? Read(Format format, FormatReader reader);
    public abstract void Write(T? value, FormatWriter writer);

    /// <summary>Values that a record leaves out when it leaves out null.</summary>
    protected virtual bool IsNull(T? value) => value is null;

    object? ITypeHandler.Read(Format format, FormatReader reader) => Read(format, reader);
    void ITypeHandler.Write(object? value, FormatWriter writer) => Write((T?)value, writer);

    /// <summary>
    /// The reference must point at a field of exactly type T, as nothing checks the cast. The field
    /// is assigned after Read returns, so it keeps its old value if Read throws.
    /// </summary>
    void ITypeHandler.ReadField(ref byte field, FormatReader reader)
        => Unsafe.As<byte, T?>(ref field) = Read(reader.ReadFormat(), reader);

    void ITypeHandler.WriteField(ref byte field, FormatWriter writer) => Write(Unsafe.As<byte, T?>(ref field), writer);
    bool ITypeHandler.IsFieldNull(ref byte field) => IsNull(Unsafe.As<byte, T?>(ref field));
}
