namespace Engine;

/// <summary>
/// Many bytes of an asset that are wanted only now and then, from their beginning on. Those from a package stay in its file,
/// which remains open for them, and take no memory.
/// </summary>
public sealed class StoredBytes
{
    readonly Func<Stream> open;

    internal StoredBytes(int length, Func<Stream> open) => (Length, this.open) = (length, open);

    public StoredBytes(byte[] bytes) : this(bytes.Length, () => new MemoryStream(bytes, writable: false)) { }

    public int Length { get; }

    /// <summary>On any thread. More than these bytes may follow.</summary>
    public Stream Open() => open();

    public byte[] ToArray()
    {
        var bytes = new byte[Length];
        using var stream = Open();
        stream.ReadExactly(bytes);
        return bytes;
    }
}
