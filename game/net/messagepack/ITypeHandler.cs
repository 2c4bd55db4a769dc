namespace Vorneth.MessagePack;

/// <summary>Reads and writes the values of one type.</summary>
public interface ITypeHandler
{
    /// <summary>Reads the item whose format byte the caller has already taken.</summary>
    object? Read(Format format, FormatReader reader);
    void Write(object? value, FormatWriter writer);

    /// <summary>How the fields of records are filled and packed, without boxing their values.</summary>
    internal void ReadField(ref byte field, FormatReader reader);
    internal void WriteField(ref byte field, FormatWriter writer);
    internal bool IsFieldNull(ref byte field);
}

/// <summary>Reads the payloads of one extension type.</summary>
public interface IExtTypeHandler
{
    sbyte ExtType { get; }
    object? ReadExt(int length, FormatReader reader);
}
